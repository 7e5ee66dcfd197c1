import { Component } from '@angular/core';
import { Link } from '@design-system/links/link';
import { NavigationLink } from '@design-system/links/navigation-link';
import { NavigationLinkModel } from '@design-system/links/navigation-link-model';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, Link, NavigationLink, Paragraph],
  template: `
    <app-gallery-state name="app-link: a link, a button, within a text">
      <app-link href="#" icon="tq5:link">Voir mes documents</app-link>
      <app-link variant="p1" icon="edit">Modifier</app-link>
      <app-paragraph>
        J’ai lu les <app-link href="#" [inline]="true">informations clés</app-link> de chaque fonds choisi.
      </app-paragraph>
    </app-gallery-state>
    <app-gallery-state name="app-navigation-link: outside, in the app, without an icon">
      <div class="grid justify-items-start gap-2">
        @for (link of links; track link) {
          <app-navigation-link [navigationLink]="link" />
        }
      </div>
    </app-gallery-state>
  `,
})
export default class LinksSection {
  protected readonly links = [
    new NavigationLinkModel('Site des impôts', 'https://site.example', true, '_blank', 'tq5:external_link'),
    new NavigationLinkModel('Faire un versement', 'payments'),
    new NavigationLinkModel('Mes comptes', 'accounts', false, '_self', null),
  ];
}
