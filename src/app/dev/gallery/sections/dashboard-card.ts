/*
 * Shows dashboard cards in two lists, one clickable as a whole and one with actions of their own,
 * followed by the action button alone. Small constants and two helpers at module level build the
 * card data, and the lists combine them by spreading, where the later property wins. Because
 * modules run from top to bottom, the helpers and shared parts have to stand above the lists.
 * Presses in the examples end up in a single signal, shown in the title of the first block.
 */
import { Component, signal } from '@angular/core';
import type { CardContent, CardFooter, DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { DashboardCardActionButton } from '@widgets/dashboard-card/dashboard-card-actions';
import { DashboardCardComponent } from '@widgets/dashboard-card/dashboard-card-component';
import { GalleryState } from '../state';

/**
 * Returns a reference to a CSS variable, which the browser resolves: 'blue' gives
 * 'var(--tq5-style-for-ts-messages-color-blue)'. Any string is accepted, so a misspelt name fails
 * without an error.
 */
const colour = (name: string): string => `var(--tq5-style-for-ts-messages-color-${name})`;

const amount: CardContent = { label: 'Montant net', primaryValueXs: '1 842,30 €', focusXs: true };
/**
 * Several cards hold this same object, so it must be copied before it is changed, as the payment
 * card does.
 */
const deadline: CardContent = {
  label: 'Date limite',
  showLabelXs: true,
  primaryValueXs: '31/03/2026 à 23:59',
  secondaryValue: 'Heure de Paris',
};
/**
 * The deadline is dropped for NOT_ANSWERABLE alone: 'closed' gets one content entry, 'urgent' gets
 * two.
 */
const bonus = (id: string, state: DashboardCard['state'], footer: CardFooter): DashboardCard => ({
  id,
  state,
  footer,
  header: { titleXs: 'Intéressement', subtitle: 'Solde 2025 · Atelier Brévane' },
  content: state === 'NOT_ANSWERABLE' ? [amount] : [amount, deadline],
});
const unanswered: CardFooter = {
  footerColor: colour('blue'),
  defaultIndicator: 'Vous n’avez pas encore répondu',
};
const answered: CardFooter = { footerColor: colour('green'), primaryIndicator: 'Vous placez tout' };
/**
 * Spread into other footers to make them lead out of the application, in a new tab.
 */
const outside: CardFooter = {
  redirect: true,
  navigationUrl: 'https://velmora.example',
  navigationUrlTarget: '_blank',
};
/**
 * Has no state, and appears in both lists, where its footer press is reported through a separate
 * event in the second.
 */
const history: DashboardCard = {
  id: 'history',
  operationHistoryTemplate: true,
  header: { titleXs: 'Suivi de mes opérations', textCenter: true },
  content: [{ primaryValue: '4', label: 'opérations en cours' }],
  footer: { footerColor: colour('blue'), actionLabel: 'Voir mon historique' },
};

/**
 * Order matters in the spreads. The warning card replaces the content made by the helper, so its
 * deadline disappears, and the payment card overrides the label and value of the deadline but
 * keeps 'Heure de Paris'.
 */
const CLICKABLE: readonly DashboardCard[] = [
  bonus('urgent', 'NOT_ANSWERED_WITH_WARNING', {
    footerColor: colour('orange'),
    warningIndicator: 'Plus que 3 jours pour répondre',
  }),
  bonus('unanswered', 'NOT_ANSWERED_NO_WARNING', unanswered),
  bonus('answered', 'ANSWERED', answered),
  bonus('closed', 'NOT_ANSWERABLE', {
    footerColor: colour('blue'),
    defaultIndicator: 'Réponse enregistrée',
    additionalIndicator: 'Cette somme vous sera versée.',
  }),
  {
    id: 'payment',
    state: 'NOT_ANSWERED_NO_WARNING',
    header: { titleXs: 'Versement volontaire' },
    content: [
      { label: 'Prélèvement', showLabelXs: true, primaryValueXs: '18/12/2026 à 17:00' },
      { ...deadline, label: 'Carte bancaire', primaryValueXs: '29/12/2026 à 23:59' },
    ],
    footer: { footerColor: colour('purple'), primaryIndicator: 'Verser', noFooterIcon: true },
  },
  history,
  {
    ...bonus('warning', 'WARNING', { footerColor: colour('red'), warningIndicator: 'Virement refusé' }),
    alert: { type: 'WARNING', message: 'Vérifiez vos coordonnées bancaires.' },
    content: [amount],
  },
  bonus('outside', 'CONSULT', {
    ...outside,
    footerColor: colour('blue'),
    defaultIndicator: 'Consulter sur le site',
  }),
];

/**
 * Covers the ways a card can act: a route within the application, an outside link, and a footer
 * without a colour. The last card has neither id, state nor footer.
 */
const WITH_ACTION: readonly DashboardCard[] = [
  bonus('route', 'NOT_ANSWERED_NO_WARNING', {
    ...unanswered,
    actionLabel: 'Répondre',
    actionRaised: true,
    navigationUrl: '/dev/gallery',
  }),
  bonus('link', 'ANSWERED', { ...answered, ...outside, actionLabel: 'Modifier', actionIcon: 'edit' }),
  bonus('plain', 'CONSULT', { ...outside, defaultIndicator: 'Opération terminée', actionLabel: 'Consulter' }),
  history,
  { header: { titleXs: 'Compte épargne-temps' }, content: [{ primaryValueXs: '8 jours', focusXs: true }] },
];

/**
 * Cards are tracked by index because an id is optional. For the same reason a click may carry no
 * value, and the title then shows an empty text.
 */
@Component({
  imports: [DashboardCardActionButton, DashboardCardComponent, GalleryState],
  template: `
    <h3 class="sr-only">Operations</h3>
    <app-gallery-state [name]="'app-dashboard-card, clickable, in every state; last press: ' + pressed()">
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        @for (card of clickable; track $index) {
          <app-dashboard-card [card]="card" [clickableCard]="true" (cardClick)="pressed.set($event ?? '')" />
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="not clickable: route, link, no colour, history, no footer">
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        @for (card of withAction; track $index) {
          <app-dashboard-card [card]="card" (operationHistoryCardClick)="pressed.set('history footer')" />
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-dashboard-card-action-button: raised; answered">
      <div class="flex flex-wrap gap-3">
        <app-dashboard-card-action-button
          [footer]="{ actionLabel: 'Répondre', actionRaised: true }"
          (cardClick)="pressed.set('button')"
        />
        <app-dashboard-card-action-button state="ANSWERED" [footer]="{ actionLabel: 'Modifier' }" />
      </div>
    </app-gallery-state>
  `,
})
export default class DashboardCardSection {
  protected readonly clickable = CLICKABLE;
  protected readonly withAction = WITH_ACTION;
  /**
   * Holds the id of the last card clicked, or a fixed word for the history footer and the single
   * button.
   */
  protected readonly pressed = signal('');
}
