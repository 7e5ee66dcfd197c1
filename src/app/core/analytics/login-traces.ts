import { ValueOf, valueSet } from '../models/value-set';
import { Trace, TraceChannel } from './trace';
import { TraceBuilder } from './trace-builder';
import { at, click, page, traceTable, view } from './trace-table';

export const LoginTraceCode = Object.assign(
  valueSet(
    'LOGIN_CODE_SERVER',
    'LOGIN_CODE_SERVER_ACTION_LEGAL',
    'LOGIN_CODE_SERVER_ACTION_REMEMBER',
    'LOGIN_NENT',
    'LOGIN_NENT_ACTION_EDIT',
    'LOGIN_NENT_ACTION_LEGAL',
    'LOGIN_NENT_ACTION_REMEMBER',
    'LOGIN_CHOICE',
    'LOGIN_CHOICE_ACTION_FINGER',
    'LOGIN_CHOICE_ACTION_FACE',
    'LOGIN_CHOICE_ACTION_PWD',
    'LOGIN_CHOICE_ACTION_EDIT',
    'LOGIN_CHOICE_FINGER',
    'LOGIN_CHOICE_FINGER_ACTION_OK',
    'LOGIN_CHOICE_FINGER_ACTION_CANCEL',
    'LOGIN_CHOICE_FACE',
    'LOGIN_CHOICE_FACE_ACTION_OK',
    'LOGIN_CHOICE_FACE_ACTION_CANCEL',
    'LOGIN_PWD_ACTION_SHOW',
    'LOGIN_PWD_ACTION_HIDE',
    'LOGIN_PWD_ACTION_FORGET',
    'LOGIN_PWD_ACTION_BIOMETRIE',
    'LOGIN_PWD_ACTION_LEGAL',
    'LOGIN_CGU_CONFIRM',
    'LOGIN_CGU_CONFIRM_ACTION_SEND',
    'LOGIN_PWD_FORGET',
    'LOGIN_PWD_FORGET_ACTION_GO_WEB',
    'LOGIN_LEGAL',
  ),
  {
    LOGIN_PWD: 'LOGIN_CHOICE_PWD',
  } as const,
);
export type LoginTraceCode = ValueOf<typeof LoginTraceCode>;

const CONNECTION = at('authentification', 'connexion');

export const LoginMobileTraces = traceTable(
  page(CONNECTION, '01_authentification', 'connexion', {
    LOGIN_CODE_SERVER: view(),
    LOGIN_CODE_SERVER_ACTION_LEGAL: click('navigation', 'mentions legales'),
    LOGIN_CODE_SERVER_ACTION_REMEMBER: click('navigation', 'se souvenir de moi'),
  }),
  page(CONNECTION, '02_authentification', 'connexion', {
    LOGIN_NENT: view(),
    LOGIN_NENT_ACTION_EDIT: click('navigation', 'modifier informations connexion'),
    LOGIN_NENT_ACTION_LEGAL: click('navigation', 'mentions legales'),
    LOGIN_NENT_ACTION_REMEMBER: click('navigation', 'se souvenir de moi'),
  }),
  page(CONNECTION, '03_authentification', 'connexion', {
    LOGIN_CHOICE: view(),
    LOGIN_CHOICE_ACTION_FINGER: click('navigation', 'acceder par empreinte digitale'),
    LOGIN_CHOICE_ACTION_FACE: click('navigation', 'acceder par face id'),
    LOGIN_CHOICE_ACTION_PWD: click('navigation', 'acceder par mot de passe'),
    LOGIN_CHOICE_ACTION_EDIT: click('navigation', 'modifier informations connexion'),
  }),
  page(CONNECTION, 'popin empreinte digitale', 'connexion', {
    LOGIN_CHOICE_FINGER: view(),
    LOGIN_CHOICE_FINGER_ACTION_OK: click('navigation', 'utiliser empreinte digitale'),
    LOGIN_CHOICE_FINGER_ACTION_CANCEL: click('navigation', 'ne pas utiliser empreinte digitale'),
  }),
  page(CONNECTION, 'popin face id', 'connexion', {
    LOGIN_CHOICE_FACE: view(),
    LOGIN_CHOICE_FACE_ACTION_OK: click('navigation', 'utiliser face id'),
    LOGIN_CHOICE_FACE_ACTION_CANCEL: click('navigation', 'ne pas utiliser face id'),
  }),
  page(CONNECTION, 'saisie mot de passe', 'connexion', {
    LOGIN_CHOICE_PWD: view(),
    LOGIN_PWD_ACTION_SHOW: click('navigation', 'afficher mot de passe'),
    LOGIN_PWD_ACTION_HIDE: click('navigation', 'masquer mot de passe'),
    LOGIN_PWD_ACTION_FORGET: click('navigation', 'mot de passe oublie'),
    LOGIN_PWD_ACTION_BIOMETRIE: click('navigation', 'connexion par empreinte digitale'),
    LOGIN_PWD_ACTION_LEGAL: click('navigation', 'mentions legales'),
  }),
  page(CONNECTION, 'conditions generales', 'connexion', {
    LOGIN_CGU_CONFIRM: view(),
    LOGIN_CGU_CONFIRM_ACTION_SEND: click('navigation', 'accepter conditions generales'),
  }),
  page(at('authentification', 'mot de passe oublie'), 'mot de passe oublie', 'connexion', {
    LOGIN_PWD_FORGET: view(),
    LOGIN_PWD_FORGET_ACTION_GO_WEB: click('action', 'je vais sur site web'),
  }),
  page(CONNECTION, 'mentions legales', 'connexion', { LOGIN_LEGAL: view() }),
);

export class LoginTraceBuilder {
  static createLoginTraceMobile(code: LoginTraceCode): Trace {
    return this.createLoginTrace(code, TraceChannel.MOBILE);
  }

  static createLoginTrace(code: LoginTraceCode, channel: TraceChannel): Trace {
    return TraceBuilder.createTrace({ analyticsData: LoginMobileTraces[code] }, channel);
  }
}
