/*
 * Feeds three invented histories to the timeline widgets: a reply to an offer, a redemption and a
 * transfer. Each history is a constant array whose order is the order of events, and the events of
 * the day spread one common base. Between them they cover buttons, tooltips, sub-labels, closing
 * dates and lists of funds. Data flows one way into the widgets, except for button presses, which
 * land in a signal and are printed in a heading.
 */
import { Component, signal } from '@angular/core';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import { Timeline } from '@widgets/timeline/timeline';
import { TransferTimelineTemplateComponent } from '@widgets/timeline/transfer-timeline-template-component';
import { GalleryState } from '../state';

/**
 * Has no label, so each use adds its own after the spread. Properties written after the spread win
 * over those given here.
 */
const TODAY: TimelineRafter = {
  rafterDate: 'Aujourd’hui, 27/03/2026',
  chipIcon: 'tq5:tltoday',
  isTodayRafter: true,
  isActualOrPast: false,
};

/**
 * Runs from a past arrival to a future payment, with one action button and one closing date.
 * Events before today leave isActualOrPast out, while those of today and later set it to false.
 * The last one carries isLastRafter, which has to move along if an event is added at the end.
 */
const reply: TimelineRafter[] = [
  { rafterDate: 'Lundi 02/03/2026', chipIcon: 'check', label: 'Votre intéressement est arrivé' },
  {
    rafterDate: 'Jeudi 12/03/2026, 14:05',
    chipIcon: 'check',
    label: 'Vous avez placé <b>1 842,30 €</b> dans l’application',
    hasActionButton: true,
    actionButtonType: 'MODIFY',
    actionButtonLabel: 'Modifier ma réponse',
  },
  { ...TODAY, label: 'Il vous reste 3 jours pour changer d’avis' },
  {
    rafterDate: 'Mardi 31/03/2026, 23:59',
    chipIcon: 'warning',
    label: 'Dernier jour pour répondre',
    isClosingRafter: true,
    isActualOrPast: false,
  },
  {
    rafterDate: 'Vendredi 10/04/2026',
    chipIcon: 'none',
    label: 'Votre argent arrive sur votre compte',
    hasSubLabel: true,
    subLabel: 'Comptez deux jours de plus selon votre banque.',
    isActualOrPast: false,
    isLastRafter: true,
  },
];

/**
 * Two neighbours spread the same base and so have the same date. The second sets
 * isSameDateAsPrevious, which is only true as long as it directly follows the first. It also holds
 * the explanation, with two details and isMonoDetail set to false to match.
 */
const redemption: TimelineRafter[] = [
  { rafterDate: '24/03/2026', chipIcon: 'check', label: 'Demande enregistrée' },
  { rafterDate: '26/03/2026', chipIcon: 'clear', label: 'Justificatif refusé' },
  { ...TODAY, label: 'Demande validée' },
  {
    ...TODAY,
    isSameDateAsPrevious: true,
    label: 'Vente de vos fonds en cours',
    hasToolTip: true,
    headerToolTip: 'Et si vous ne répondez pas ?',
    noResponseData: {
      noResponseHeaderLabel: 'Sans réponse, votre intéressement sera placé ainsi :',
      noResponseDetails: ['50 % sur Quillane Monétaire', '50 % sur Quillane Équilibre Responsable'],
      isMonoDetail: false,
    },
  },
  {
    rafterDate: 'Vers le 03/04/2026',
    chipIcon: 'none',
    label: 'Versement de <b>2 450,00 €</b> sur votre compte',
    isActualOrPast: false,
    isLastRafter: true,
    itemList: {
      header: 'component.timeline.see-funds',
      grossAmountLabel: 'Montant brut : 2 612,40 €',
      feesLabel: 'Frais : 0,00 €',
      itemList: ['QUILLANE ACTIONS MONDE', 'QUILLANE ÉQUILIBRE RESPONSABLE'],
    },
  },
];

/**
 * The dates are plain display text, so an estimate or "Date à venir" fits as well as a day. The
 * list of funds at the end has neither gross amount nor fees, unlike the one in the redemption.
 */
const transfer: TimelineRafter[] = [
  { ...TODAY, label: 'Demande enregistrée' },
  {
    rafterDate: '30/03/2026 (estimation)',
    chipIcon: 'none',
    label: 'Verkauf Ihrer Anteile am Mitarbeiterbeteiligungsfonds',
    isActualOrPast: false,
  },
  {
    rafterDate: 'Date à venir',
    chipIcon: 'none',
    label: 'Achat des nouveaux fonds',
    isActualOrPast: false,
    isLastRafter: true,
    itemList: { header: 'component.timeline.see-funds', itemList: ['QUILLANE ACTIONS MONDE'] },
  },
];

@Component({
  imports: [GalleryState, Timeline, TransferTimelineTemplateComponent],
  template: `
    <app-gallery-state surface="white" [name]="'app-timeline: a reply; last press: ' + pressed()">
      <app-timeline [timeline]="reply" (buttonClick)="pressed.set($event)" />
    </app-gallery-state>
    <app-gallery-state surface="white" name="two events today, with explanation; funds at the end">
      <app-timeline [timeline]="redemption" />
    </app-gallery-state>
    <app-gallery-state name="app-transfer-timeline-template-component">
      <app-transfer-timeline-template-component [timeline]="transfer" [hasTriggerFloorValue]="true" />
    </app-gallery-state>
  `,
})
export default class TimelineSection {
  /**
   * Templates can only reach members of their class, hence these three fields for the constants
   * above.
   */
  protected readonly reply = reply;
  protected readonly redemption = redemption;
  protected readonly transfer = transfer;
  /**
   * Typed as unknown because the payload is only joined to the heading, as text. It is empty until
   * the first press.
   */
  protected readonly pressed = signal<unknown>('');
}
