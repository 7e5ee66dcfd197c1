/*
 * Shows the alert parts in their variants, from single alerts to blocks, rows that open a sheet,
 * and CMS contents. The class holds only sample data, and several fields reuse others: the same
 * warnings feed the row, the opened sheet and the CMS notices. Field initializers run from top to
 * bottom, so a field must stay below those it reads.
 */
import { Component } from '@angular/core';
import { AlertFactory, Alert } from '@design-system/alerts/alert';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Alerts } from '@design-system/alerts/alerts';
import { AlertsBottomSheet, AlertsBottomSheetData } from '@design-system/alerts/alerts-bottom-sheet';
import { Cms } from '@design-system/alerts/cms';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Paragraph } from '@design-system/text/paragraph';
import { NavigationLink } from '@design-system/links/navigation-link';
import { GalleryState } from '../state';
import { GalleryStill } from '../still';

@Component({
  imports: [AlertComponent, Alerts, Cms, CmsMessages, GalleryState, GalleryStill, Paragraph],
  template: `
    <app-gallery-state name="app-alert: four types, with and without a title">
      <div class="grid gap-2">
        <app-alert type="info" text="La valeur des fonds change chaque jour." />
        <app-alert type="success" text="Votre nouvelle adresse est enregistrée." />
        <app-alert
          type="warning"
          title="Plafond de la carte atteint"
          text="Au-delà de <b>5 000,00 €</b>, payez par prélèvement."
        />
        <app-alert
          type="error"
          title="Mitarbeiterkapitalbeteiligungsgesellschaft"
          text="Le plus petit versement est de 50,00 €."
        />
        <app-alert
          alertType="INFO"
          icon=""
          text="Sans icône, avec un contenu de la page"
          [additionalContent]="true"
        >
          <a class="tq5-component-link-native" href="#">Voir mes documents</a>
        </app-alert>
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-alerts">
      <div class="grid gap-2">
        @for (alerts of blocks; track alerts) {
          <app-alerts [alerts]="alerts" />
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-alerts behind a row">
      <div class="grid gap-2">
        <app-alerts [alerts]="warnings" [isAccordion]="true" [isHtmlContent]="true" />
        <app-alerts [alerts]="messages" [isAccordion]="true" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="the sheet that it opens">
      <app-gallery-still look="sheet" [component]="sheet" [data]="opened" />
    </app-gallery-state>

    <app-gallery-state name="app-cms-messages: above what it wraps, or in its place">
      <app-cms-messages class="mb-4" [spacing]="true" [contributionAlerts]="notices">
        <app-paragraph>Le contenu de la page</app-paragraph>
      </app-cms-messages>
      <app-cms-messages [contributionAlerts]="blocking">
        <app-paragraph>Le contenu de la page</app-paragraph>
      </app-cms-messages>
    </app-gallery-state>

    <app-gallery-state name="app-cms" surface="white">
      <app-cms [cms]="legal" [displayDivider]="true" />
    </app-gallery-state>

    <app-gallery-state name="a hostile text of the CMS shows as harmless text">
      <app-alerts [alerts]="hostile" [isHtmlContent]="true" />
    </app-gallery-state>
  `,
})
export default class AlertsSection {
  /**
   * Four blocks come from the factory, one per type; the last is a plain object with an icon and a
   * title but no alertType. Keep that one last, because the blocking example picks it by position.
   */
  protected readonly blocks = [
    AlertFactory.info(['Votre demande est en cours de traitement.']),
    AlertFactory.success(['Votre compte bancaire est enregistré.']),
    AlertFactory.warning([
      'Le plafond de votre plan est presque atteint.',
      'Il reste 120,00 € à verser cette année.',
    ]),
    AlertFactory.error(['Le montant dépasse votre épargne disponible.']),
    {
      icon: 'email',
      title: 'Versements fermés',
      alertMessages: [
        { text: 'Les versements rouvrent le 2 avril 2026, après la mise à jour de votre plan.' },
      ],
    },
  ];
  /**
   * The texts hold markup, so every use that shows them as HTML sets isHtmlContent. The 2 in the
   * title is typed by hand and has to follow the number of messages. The first message carries its
   * link as a NavigationLink, the second inside its text, which covers both ways.
   */
  protected readonly warnings: Alert = {
    alertType: 'WARNING',
    icon: 'warning',
    title: 'Informations (2)',
    titleBottomSheet: 'Informations',
    alertMessages: [
      {
        title: 'Vos coordonnées bancaires ne sont pas confirmées',
        text: '<p>Tant qu’elles ne le sont pas, nous ne pouvons pas vous envoyer l’argent que vous retirez.</p>',
        navigationLink: new NavigationLink('Confirmer mes coordonnées', 'bank'),
      },
      {
        title: 'Les versements par carte ferment le 31/03/2026',
        text: '<ul><li>avant 23 h 59, heure de Paris</li><li>avec <a href="https://example.org">l’abondement</a></li></ul>',
      },
    ],
  };
  protected readonly sheet = AlertsBottomSheet;
  /**
   * Takes the same warnings object as the row above it, so the sheet shows what that row would
   * open.
   */
  protected readonly opened: AlertsBottomSheetData = {
    alerts: this.warnings,
    isHtmlContent: true,
    titleClass: 'tq5-warning-color',
  };
  /**
   * The title is one long word without spaces, which shows how a row copes with text that has no
   * natural place to wrap.
   */
  protected readonly messages: Alert = {
    alertType: 'INFO',
    icon: 'email',
    title: 'Munkavállalóirészvénytulajdonosiprogram (1)',
    titleBottomSheet: 'Vos messages',
    alertMessages: [{ text: 'Votre plan change le 1er avril.' }],
  };
  /**
   * Not blocking, so the wrapped paragraph is expected to stay, below one informative and one
   * warning block.
   */
  protected readonly notices = {
    isBlocking: false,
    informativeMessages: this.messages,
    warningMessages: this.warnings,
  };
  /**
   * The counterpart of the notices: its message takes the place of the wrapped content. at(-1)
   * yields the "Versements fermés" block.
   */
  protected readonly blocking = { isBlocking: true, blockingMessage: this.blocks.at(-1) };
  /**
   * Two separate pieces of HTML, the first with a heading and the second without.
   */
  protected readonly legal = {
    content: ['<h3>Éditeur</h3><p>Velmora Quillane</p>', '<p>Vos données restent en Europe.</p>'],
  };
  /**
   * Each fragment tries another kind of active markup: a style that would cover the page, event
   * handlers, a script, a javascript link, a form and a frame. The numbers 1 to 4 in the alert
   * calls differ, so a box that appears tells which fragment ran. Numbers 1 and 3 need a click, so
   * looking at the page is not enough to check them.
   */
  protected readonly hostile: Alert = {
    alertType: 'INFO',
    icon: 'info',
    alertMessages: [
      {
        text: `<p style="position:fixed;inset:0;background:white" onclick="alert(1)">Un texte</p><script>alert(2)</script>
          <a href="javascript:alert(3)">un lien</a> <form action="https://example.org"><input value="Mot de passe"></form>
          <iframe src="https://example.org"></iframe><svg onload="alert(4)"></svg>`,
      },
    ],
  };
}
