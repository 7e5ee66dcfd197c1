/*
 * Shows the link components of the design system: text links, navigation links, documents,
 * downloads and product compartments. Text links and downloads are written out in the template,
 * while the other three are drawn by looping over arrays held in the class. Nothing changes after
 * creation, so the section has no state of its own.
 */
import { Component } from '@angular/core';
import { DocumentRow } from '@design-system/links/document-row';
import { DownloadLink } from '@design-system/links/download-link';
import { Link } from '@design-system/links/link';
import { NavigationLinkComponent } from '@design-system/links/navigation-link-component';
import { NavigationLink } from '@design-system/links/navigation-link';
import { ProductCompartmentComponent } from '@design-system/links/product-compartment-component';
import { ProductCompartmentType } from '@design-system/links/product-compartment-type';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

@Component({
  imports: [
    DocumentRow,
    DownloadLink,
    GalleryState,
    Link,
    NavigationLinkComponent,
    Paragraph,
    ProductCompartmentComponent,
  ],
  template: `
    <app-gallery-state name="app-link: a link, a button, within a text">
      <div class="grid gap-2">
        <app-link href="#" icon="tq5:link">Voir mes documents</app-link>
        <app-link variant="p1" icon="edit">Modifier</app-link>
        <app-paragraph>
          J’ai lu les <app-link href="#" [inline]="true">informations clés</app-link> de chaque fonds choisi.
        </app-paragraph>
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-navigation-link: outside, in the app, without an icon">
      <div class="grid justify-items-start gap-2">
        @for (link of links; track link) {
          <app-navigation-link [navigationLink]="link" />
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-document: by type, with its format, from the web API" surface="white">
      @for (document of documents; track document; let last = $last) {
        <app-document [document]="document" [showType]="true" [fromApi]="last" />
      }
    </app-gallery-state>
    <app-gallery-state name="app-download-link: icon, own icon, text">
      <div class="flex flex-wrap items-center gap-4">
        <app-download-link url="https://site.example/a.pdf" />
        <app-download-link url="https://site.example/a.pdf" icon="keyboard_arrow_right" />
        <app-download-link
          url="https://site.example/a.pdf"
          linkLabel="Télécharger mon mandat"
          [isIconLink]="false"
        />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-product-compartment-component" surface="white">
      @for (type of compartments; track type) {
        <app-product-compartment-component [type]="type" />
      }
    </app-gallery-state>
  `,
})
export default class LinksSection {
  /**
   * Taken from the type's own values instead of a written list, so a type added there appears here
   * without an edit.
   */
  protected readonly compartments = Object.values(ProductCompartmentType);
  /**
   * Order matters: the template sets fromApi on the last entry only. That entry has a title and a
   * format where the first two have a typeDoc and a URL, so anything appended after it would take
   * over the flag.
   */
  protected readonly documents = [
    { typeDoc: 'NOTICE', urlDocument: 'https://site.example/a.pdf' },
    { typeDoc: 'VIDEO', urlDocument: 'https://site.example/a.pdf' },
    { title: 'Quillane Actions Monde, rapport de gestion 2025', format: 'PDF' },
  ];
  /**
   * The arguments are positional. The second link leaves the last three to the constructor's
   * defaults, while the third must spell out false and '_self' to reach the icon and pass null for
   * it.
   */
  protected readonly links = [
    new NavigationLink('Site des impôts', 'https://site.example', true, '_blank', 'tq5:external_link'),
    new NavigationLink('Faire un versement', 'payments'),
    new NavigationLink('Mes comptes', 'accounts', false, '_self', null),
  ];
}
