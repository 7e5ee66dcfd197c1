/*
 * Holds the one-click commands that push a world into a state that is slow or impossible to reach
 * by using the app. The keeper's page draws a button from the texts of each entry, and the
 * controls register a POST route under its key, so one new entry yields both. An `apply` changes
 * the world in place and returns nothing. An entry without `apply` makes the controls drop the
 * world instead. Some changes show only after a new sign-in, which the text in `done` then says.
 */
import type { AuthorizationCode } from '@core/models/feature-code';
import type { AccountName } from '../world/account';
import type { Employee } from '../world/employee';
import { addEightYearPlan, addOpenReblockings, addOpenTransfers } from '../world/samples/transfers';
import { makeHeavy } from '../world/savings/heavy-saver';
import type { World } from '../world/world';

/**
 * The first two texts stand on the page beside the button. The third is shown once the command has
 * succeeded, so it speaks of the finished state and names the next step, if there is one.
 */
interface Description {
  label: string;
  effect: string;
  done: string;
  /** Without one, the world is replaced by a new one. */
  apply?: (world: World) => void;
}

/** For an action on one account. */
const accountOf = ({ accounts }: World, wanted: AccountName): Employee => {
  const account = accounts.find(({ name }) => name === wanted);
  // Means that the sample accounts and an action no longer agree. As it is no `Failure`, the error
  // handler of the controls throws it on instead of answering 400.
  if (!account) throw new Error(`No account is called ${wanted}`);
  return account;
};

/**
 * Switches the rights off in place, for every account of the world. Rights with other codes keep
 * their value, and a code that an account does not have is passed over without an error. It only
 * ever takes away: to have the rights back, reset the world.
 */
function withdrawRights(world: World, ...codes: AuthorizationCode[]): void {
  for (const right of world.accounts.flatMap(({ authorizations }) => authorizations))
    if (codes.some((code) => code === right.featureCode)) right.authorized = false;
}

/** Each is a button on the keeper's page, and POST /__keeper/<name>. */
export const ACTIONS = {
  'close-day': {
    label: 'Close the day',
    effect: 'Payments, redemptions and transfers reach the savings, unless they await a document or a price.',
    done: 'The day is closed. The next page opened shows the new savings.',
    // Goes account by account, so somebody with two accounts has both closed. The end of the
    // synchronisation belongs to the same click: without it, accounts being aggregated would not
    // move on with the day.
    apply: (world) => {
      for (const { portfolio, aggregation } of world.accounts) {
        portfolio.closeDay();
        aggregation.endSynchronisation();
      }
    },
  },
  'ask-for-documents': {
    label: 'Ask for documents',
    effect: 'Rejects the last document of every early release in progress.',
    done: 'The early releases await a document.',
    // The sentence is the reason handed to the redemptions, in French like the other texts meant
    // for employees; the English ones here are for the page.
    apply: (world) => {
      for (const { redemptions } of world.accounts) redemptions.wantPaper('Une page de ce document manque.');
    },
  },
  'decline-demand': {
    label: 'Decline the redemptions',
    effect: 'Every redemption in progress is declined, and stands so in the history.',
    done: 'The redemptions are declined.',
    apply: (world) => {
      for (const { redemptions } of world.accounts)
        redemptions.decline('Votre situation n’ouvre pas ce cas.');
    },
  },
  'forget-bank-details': {
    label: 'Forget the bank details',
    effect: 'No employee has a bank account any more, until they give one.',
    done: 'The bank details are forgotten. Sign in again to be asked for them.',
    // The old details are tested before they are cleared, so the warning is added only to an
    // account that had some. A second click finds none and adds no second warning.
    apply: (world) => {
      for (const account of world.accounts) {
        if (account.bankDetails) account.warnings.push({ reason: 'NO_BANK_DETAIL' });
        account.bankDetails = undefined;
      }
    },
  },
  'withdraw-redemption-rights': {
    label: 'Forbid redemptions',
    effect: 'Everybody loses the right to redeem. A link to the redemption pages then meets a refusal.',
    done: 'The rights are withdrawn. Sign in again to see it.',
    // Takes three codes in one go. Leaving one out would keep that right as it was, and the
    // refusal that `effect` promises would not be complete.
    apply: (world) => withdrawRights(world, 'EP_OP_DMD_RMB', 'EP_OP_RMB_DSP', 'EP_OP_RMB_DEBLO'),
  },
  'answer-request': {
    label: 'Answer the help requests',
    effect: 'Each employee’s newest open request gets an answer, and is unread.',
    done: 'The requests are answered.',
    apply: (world) => {
      for (const { help } of world.accounts) help.answerNewest();
    },
  },
  'review-request': {
    label: 'Review the help requests',
    effect: 'Each employee’s newest open request goes under review, and takes no more messages.',
    done: 'The requests are under review.',
    // Shares `markNewest` with `close-request`; only the status differs. Each account has its own
    // help requests, so one click can change several.
    apply: (world) => {
      for (const { help } of world.accounts) help.markNewest('UNDER_REVIEW');
    },
  },
  'close-request': {
    label: 'Close the help requests',
    effect: 'Each employee’s newest open request is closed.',
    done: 'The requests are closed.',
    apply: (world) => {
      for (const { help } of world.accounts) help.markNewest('CLOSED');
    },
  },
  'add-transfers': {
    label: 'Give Camille open transfers',
    effect: 'Her first account gains two saved transfers, and two that can no longer be deleted.',
    done: 'Camille has her transfers. Sign in again to see them.',
    // The transfers are added together with the portfolio of the same account. Taking the two from
    // different accounts would mix one person's transfers with another's savings.
    apply: (world) => {
      const { transfers, portfolio } = accountOf(world, 'camille');
      addOpenTransfers(transfers, portfolio);
    },
  },
  'add-reblockings': {
    label: 'Give Camille open reblockings',
    effect: 'Her first account gains a saved, deductible reblocking, and one that is being carried out.',
    done: 'Camille has her reblockings. Sign in again to see them.',
    apply: (world) => {
      const { transfers, portfolio } = accountOf(world, 'camille');
      addOpenReblockings(transfers, portfolio);
    },
  },
  'use-up-contribution': {
    label: 'Use up the contribution',
    effect:
      'Inès makes a payment that earns all that her employer still adds this year; Camille one that earns it for her company plans.',
    done: 'Both have reached their ceilings. Sign in again to see it.',
    // Without an argument the payment is not bound to one kind of plan; with "PEE" it is. That
    // gives two cases to look at: Inès with nothing left to earn, and Camille with a ceiling
    // reached for her company plans.
    apply: (world) => {
      accountOf(world, 'ines').payments.useUpContribution();
      accountOf(world, 'camille').payments.useUpContribution('PEE');
    },
  },
  'add-eight-year-plan': {
    label: 'Give Camille a plan of eight years',
    effect: 'Her first account gains an empty group plan, which locks money for eight years instead of five.',
    done: 'Camille has her new plan. Sign in again to see it.',
    apply: (world) => addEightYearPlan(accountOf(world, 'camille').portfolio),
  },
  'withdraw-scheme-right': {
    label: 'Forbid changes of directed scheme',
    effect: 'Everybody keeps their schemes, and loses the right to change them.',
    done: 'The right is withdrawn. Sign in again to see it.',
    // The same helper as for redemptions, with a single code: the schemes themselves are not
    // touched.
    apply: (world) => withdrawRights(world, 'EP_OP_GDS'),
  },
  'heavy-saver': {
    label: 'Make Camille a heavy saver',
    effect: 'Her first account gains twelve plans of forty funds, for measuring speed.',
    done: 'Camille has her new plans. Sign in again to see them.',
    apply: (world) => {
      const { portfolio, company } = accountOf(world, 'camille');
      makeHeavy(portfolio, company.number);
    },
  },
  'expire-tokens': {
    label: 'Expire the session',
    effect: 'The next request of a signed-in app is refused.',
    done: 'All sessions have expired.',
    // Kept apart from the revoking of refresh tokens, so that a session that ends and a quick
    // sign-in that fails can be tried one without the other.
    apply: ({ identity }) => identity.expireAccessTokens(),
  },
  'revoke-refresh-tokens': {
    label: 'Revoke quick sign-ins',
    effect: 'A sign-in by finger or face leads back to the password.',
    done: 'All quick sign-ins are revoked.',
    apply: ({ identity }) => identity.revokeRefreshTokens(),
  },
  reset: {
    label: 'Reset everything',
    effect: 'Forgets what the employees did, and all that is set on this page.',
    done: 'Everything is as it was at the start.',
    apply: undefined,
  },
} satisfies Record<string, Description>;

/**
 * The union of the keys above. `satisfies` checks the entries but keeps their names; an annotation
 * as a `Record` would widen this type to `string`.
 */
export type Action = keyof typeof ACTIONS;
