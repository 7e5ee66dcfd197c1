/*
 * Prepares an account's help desk with its past conversations, together with the help it is
 * offered. The conversations are replayed through the desk's own open and write calls, and status
 * and flags are laid over each request afterwards. The offers start from a usual set, of which an
 * account replaces single fields. Dates count back from the portfolio's today.
 */
import type { DocumentationAccountManager, SaverGuideFormat } from '@core/models/cms-values';
import type { HelpRequest } from '@core/models/help';
import type { MessageSender } from '@core/models/help-values';
import type { Account, ByAccount } from '../account';
import { addDays, at } from '../day';
import { HelpDesk, type Content } from '../help-desk';
import type { Cents } from '../savings/amounts';

export interface HelpData {
  readonly help: HelpDesk;
  /** Whether the CMS has contacts and questions for this employee. */
  readonly hasHelpTexts: boolean;
  /** One entry of the documentation for each. */
  readonly documentedBy: readonly DocumentationAccountManager[];
  readonly saverGuides: readonly SaverGuideFormat[];
  readonly appointment?: { price: Cents; discounted?: Cents };
}

/**
 * A field left out here keeps what the desk gave the request, except isRead, which then becomes
 * true.
 */
interface Conversation extends Partial<Pick<HelpRequest, 'status' | 'isRead' | 'attachmentsAuthorized'>> {
  subThemeId: string;
  /** Days since its first message. */
  ago: number;
  /**
   * Kept in the order of writing. The content is either a text or a file with its id and name.
   */
  messages: readonly (readonly [MessageSender, Content])[];
}

/**
 * The explicit false is needed, since createHelpData marks a request as read otherwise.
 */
const unread = (subThemeId: string, ago: number, question: string, answer: string): Conversation => ({
  subThemeId,
  ago,
  isRead: false,
  messages: [
    ['EMPLOYEE', question],
    ['KVO', answer],
  ],
});

/** The oldest first. */
const CONVERSATIONS: ByAccount<readonly Conversation[]> = {
  camille: [
    {
      subThemeId: '41',
      ago: 420,
      status: 'CLOSED',
      messages: [
        ['EMPLOYEE', 'Bonjour, mes anciens codes fonctionnent-ils toujours\u00a0?'],
        ['KVO', 'Bonjour, oui, ce sont les mêmes.'],
      ],
    },
    {
      subThemeId: '21',
      ago: 60,
      messages: [
        ['KVO', 'Bonjour Madame Laurent,\nUn de nos courriers nous est revenu.'],
        ['KVO', 'Pouvez-vous vérifier votre adresse dans votre profil\u00a0?'],
        ['KVO', { id: 'mode-d-emploi', filename: 'Changer mon adresse.pdf' }],
        ['KVO', 'Nous vous renverrons ce courrier ensuite.'],
      ],
    },
    {
      subThemeId: '11',
      ago: 20,
      status: 'UNDER_REVIEW',
      messages: [['EMPLOYEE', 'Bonjour, mon dernier versement n’apparaît pas.']],
    },
    {
      subThemeId: '13',
      ago: 9,
      attachmentsAuthorized: false,
      messages: [
        ['EMPLOYEE', 'Bonjour, où trouver mon relevé de l’an dernier\u00a0?'],
        ['KVO', 'Bonjour, il vous attend dans vos documents, à la date du 31 décembre.'],
      ],
    },
    {
      subThemeId: '22',
      ago: 3,
      messages: [
        ['EMPLOYEE', 'Bonjour, je change bientôt de banque. Voici mon nouveau relevé d’identité bancaire.'],
        ['EMPLOYEE', { id: 'nouveau-rib', filename: 'Nouveau RIB.pdf' }],
      ],
    },
  ],
  lucie: [
    unread(
      '21',
      15,
      'Bonjour, j’ai déménagé.',
      'Bonjour, indiquez votre nouvelle adresse dans votre profil.',
    ),
    unread('12', 8, 'Bonjour, où en est mon transfert\u00a0?', 'Bonjour, il sera terminé sous quinze jours.'),
    unread('31', 4, 'Bonjour, je ne reçois pas mon code.', 'Bonjour, nous vous l’avons envoyé par courrier.'),
  ],
};

type Offers = Omit<HelpData, 'help'>;

/**
 * Prices are in cents: 90 euros, or 45 with the discount.
 */
const USUAL: Offers = {
  hasHelpTexts: true,
  documentedBy: ['KVO', 'KVO'],
  saverGuides: ['PDF'],
  appointment: { price: 9_000, discounted: 4_500 },
};

/**
 * Fields are replaced whole, not merged: the appointment of ines has no discount, because her
 * object takes the place of the usual one. The explicit undefined for camilleSecond removes the
 * appointment, whereas leaving the key out would keep it.
 */
const OFFERS: ByAccount<Partial<Offers>> = {
  camille: { saverGuides: ['PDF', 'VIDEO'] },
  camilleSecond: { hasHelpTexts: false, documentedBy: ['KVO'], appointment: undefined },
  ines: { documentedBy: ['KVO', 'BRQ'], appointment: { price: 9_000 } },
  lucie: { documentedBy: ['KVO'], appointment: { price: 0 } },
  georges: { saverGuides: ['VIDEO'], appointment: { price: 9_000, discounted: 0 } },
};

export const createHelpData = ({ name, portfolio: { today } }: Account): HelpData => {
  const help = new HelpDesk(today);
  // The rest pattern gathers only those optional fields that the sample really sets.
  for (const { subThemeId, ago, messages, ...state } of CONVERSATIONS[name] ?? []) {
    // With ago at 3, the question dates from three days ago at 09:41 and the answer from two days
    // ago at 14:02. Keep ago at 1 or more, or the answer falls after today.
    const asked = at(addDays(today, -ago), '09:41:00');
    const answered = at(addDays(today, 1 - ago), '14:02:00');
    const request = help.open(subThemeId, asked);
    // Messages of one side share a single time, so only the order of writing tells them apart.
    for (const [sender, content] of messages)
      help.write(request, sender, content, sender === 'KVO' ? answered : asked);
    // This comes after the writes so that the sample's state has the last word.
    Object.assign(request, { isRead: true, ...state });
  }
  return { help, ...USUAL, ...OFFERS[name] };
};
