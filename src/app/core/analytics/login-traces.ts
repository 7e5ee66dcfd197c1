import { ValueOf, valueSet } from '../models/value-set';
import { Trace, TraceChannel } from './trace';
import { TraceBuilder } from './trace-builder';
import { at, click, page, traceTable, view } from './trace-table';

export const LoginTraceCode = /* @__PURE__ */ Object.assign(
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
  page(CONNECTION, '01_authentification', {
    LOGIN_CODE_SERVER: view('connexion'),
    LOGIN_CODE_SERVER_ACTION_LEGAL: click('navigation', 'mentions legales', 'connexion'),
    LOGIN_CODE_SERVER_ACTION_REMEMBER: click('navigation', 'se souvenir de moi', 'connexion'),
  }),
  page(CONNECTION, '02_authentification', {
    LOGIN_NENT: view('connexion'),
    LOGIN_NENT_ACTION_EDIT: click('navigation', 'modifier informations connexion', 'connexion'),
    LOGIN_NENT_ACTION_LEGAL: click('navigation', 'mentions legales', 'connexion'),
    LOGIN_NENT_ACTION_REMEMBER: click('navigation', 'se souvenir de moi', 'connexion'),
  }),
  page(CONNECTION, '03_authentification', {
    LOGIN_CHOICE: view('connexion'),
    LOGIN_CHOICE_ACTION_FINGER: click('navigation', 'acceder par empreinte digitale', 'connexion'),
    LOGIN_CHOICE_ACTION_FACE: click('navigation', 'acceder par face id', 'connexion'),
    LOGIN_CHOICE_ACTION_PWD: click('navigation', 'acceder par mot de passe', 'connexion'),
    LOGIN_CHOICE_ACTION_EDIT: click('navigation', 'modifier informations connexion', 'connexion'),
  }),
  page(CONNECTION, 'popin empreinte digitale', {
    LOGIN_CHOICE_FINGER: view('connexion'),
    LOGIN_CHOICE_FINGER_ACTION_OK: click('navigation', 'utiliser empreinte digitale', 'connexion'),
    LOGIN_CHOICE_FINGER_ACTION_CANCEL: click('navigation', 'ne pas utiliser empreinte digitale', 'connexion'),
  }),
  page(CONNECTION, 'popin face id', {
    LOGIN_CHOICE_FACE: view('connexion'),
    LOGIN_CHOICE_FACE_ACTION_OK: click('navigation', 'utiliser face id', 'connexion'),
    LOGIN_CHOICE_FACE_ACTION_CANCEL: click('navigation', 'ne pas utiliser face id', 'connexion'),
  }),
  page(CONNECTION, 'saisie mot de passe', {
    LOGIN_CHOICE_PWD: view('connexion'),
    LOGIN_PWD_ACTION_SHOW: click('navigation', 'afficher mot de passe', 'connexion'),
    LOGIN_PWD_ACTION_HIDE: click('navigation', 'masquer mot de passe', 'connexion'),
    LOGIN_PWD_ACTION_FORGET: click('navigation', 'mot de passe oublie', 'connexion'),
    LOGIN_PWD_ACTION_BIOMETRIE: click('navigation', 'connexion par empreinte digitale', 'connexion'),
    LOGIN_PWD_ACTION_LEGAL: click('navigation', 'mentions legales', 'connexion'),
  }),
  page(CONNECTION, 'conditions generales', {
    LOGIN_CGU_CONFIRM: view('connexion'),
    LOGIN_CGU_CONFIRM_ACTION_SEND: click('navigation', 'accepter conditions generales', 'connexion'),
  }),
  page(at('authentification', 'mot de passe oublie'), 'mot de passe oublie', {
    LOGIN_PWD_FORGET: view('connexion'),
    LOGIN_PWD_FORGET_ACTION_GO_WEB: click('action', 'je vais sur site web', 'connexion'),
  }),
  page(CONNECTION, 'mentions legales', { LOGIN_LEGAL: view('connexion') }),
);

export class LoginTraceBuilder {
  static createLoginTraceMobile(code: LoginTraceCode): Trace {
    return this.createLoginTrace(code, TraceChannel.MOBILE);
  }

  static createLoginTrace(code: LoginTraceCode, channel: TraceChannel): Trace {
    return TraceBuilder.createTrace({ analyticsData: LoginMobileTraces[code] }, channel);
  }
}
