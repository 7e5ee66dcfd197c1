/*
 * Shows the document contact widget in four situations derived from one full sample. The key of
 * each case serves as both its caption and its tracking key, and the template projects a button
 * into the widget only when the contact's e-mail is not to be displayed.
 */
import { Component } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import type { DocumentContact } from '@widgets/document-contact/document-contact';
import { DocumentContactComponent } from '@widgets/document-contact/document-contact-component';
import { GalleryState } from '../state';

/**
 * The other cases spread this one, so a field changed here changes wherever it is not overridden.
 */
const KEEPER: DocumentContact = {
  label: 'PER et/ou PERCO',
  documentUrl: 'https://documents.velmora.example/transfert.pdf',
  documentName: 'Transfert de compte',
  email: 'transferts@velmora.example',
  objectEMail: 'Transfert de compte',
  accountManagerCompany: 'KVO',
  address: ['Velmora Quillane', 'Service des transferts', '26956 Valence France'],
  isEmailShouldBeDisplayed: true,
};

/**
 * The nulls have to be written out: a key left out would keep the value from KEEPER.
 */
const CASES: Readonly<Record<string, DocumentContact>> = {
  'By e-mail or by post': KEEPER,
  'In the app or by post': { ...KEEPER, isEmailShouldBeDisplayed: false },
  'By post only, without a title': { ...KEEPER, label: null, email: null },
  'To the partner insurer, without an address': {
    ...KEEPER,
    label: 'PER obligatoire',
    accountManagerCompany: 'BRV',
    email: 'retraite@brevalt.example',
    referenceContract: 'RG 152 408, RG 152 409',
    address: [],
  },
};

@Component({
  imports: [Button, DocumentContactComponent, GalleryState],
  template: `
    @for (entry of cases; track entry[0]) {
      <app-gallery-state [name]="entry[0]">
        <app-document-contact-component [documentContact]="entry[1]">
          @if (!entry[1].isEmailShouldBeDisplayed) {
            <app-button label="Envoyer ma demande" />
          }
        </app-document-contact-component>
      </app-gallery-state>
    }
  `,
})
export default class DocumentContactSection {
  /**
   * Gives [caption, contact] pairs in the order written above, which is the order on the page.
   */
  protected readonly cases = Object.entries(CASES);
}
