/*
 * Shows the page that ends a flow in four forms: with a recap and a button, with a subtitle in
 * place of a given title, without title, and on a desktop. The texts and amounts are fixed in the
 * template, so the class has nothing to hold.
 */
import { Component } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { PageEnding } from '@widgets/ending/page-ending';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * Layout containment makes .page the containing block even for fixed descendants, which would
 * otherwise be placed against the window; the hidden overflow then cuts them at the rounded frame.
 * The fixed height gives the ending something to fill. The desktop sample goes without this frame
 * and carries appOnDesktop on its surrounding state instead.
 */
@Component({
  imports: [Button, GalleryState, OnDesktop, PageEnding],
  styles: `
    /* As large as the page of a phone, around which it would lie otherwise. */
    .page {
      height: 844px;
      overflow: hidden;
      border-radius: var(--radius-lg);
      contain: layout;
    }
  `,
  template: `
    <app-gallery-state name="app-page-ending with the recap of the flow">
      <div class="page">
        <app-page-ending title="Versement enregistré">
          <p>Il sera investi au prochain cours de chaque fonds. Un e-mail vous le confirmera.</p>
          <dl class="rows mt-6 rounded-lg bg-white/10 px-4 py-3">
            <div>
              <dt>Versement</dt>
              <dd>500,00 €</dd>
            </div>
            <div>
              <dt>Abondement brut estimé</dt>
              <dd>+ 250,00 €</dd>
            </div>
            <div>
              <dt>Disponible à partir du</dt>
              <dd>01/06/2031</dd>
            </div>
          </dl>
          <app-button label="Voir mes opérations" />
        </app-page-ending>
      </div>
    </app-gallery-state>
    <app-gallery-state name="its own title, a subtitle">
      <div class="page">
        <app-page-ending subtitle="Nous vous écrivons demain">
          <p>Votre dossier est complet.</p>
        </app-page-ending>
      </div>
    </app-gallery-state>
    <app-gallery-state name="no title">
      <div class="page">
        <app-page-ending [showTitleAndSuccess]="false"><p>Votre plan d’action est prêt.</p></app-page-ending>
      </div>
    </app-gallery-state>
    <app-gallery-state appOnDesktop name="on a desktop, outside the phone app" surface="white">
      <app-page-ending><p>Votre plan d’action est prêt.</p></app-page-ending>
    </app-gallery-state>
  `,
})
export default class EndingSection {}
