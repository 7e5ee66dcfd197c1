/*
 * Shows the two generations of tabs beside the two text and title layouts, so that their looks can
 * be compared on one page. The tabs take their content from the template, while the legacy tabs
 * take a model built in the class and report presses through an event. That event feeds a signal
 * that is printed in the heading above them. The layouts are repeated once for each value of their
 * type objects.
 */
import { Component, signal } from '@angular/core';
import { LegacyTabsComponent } from '@design-system/tabs/legacy-tabs-component';
import { LegacyTabs } from '@design-system/tabs/legacy-tabs';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { TextLayout, TextLayoutType } from '@design-system/tabs/text-layout';
import { TitleLayout, TitleLayoutType } from '@design-system/tabs/title-layout';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, LegacyTabsComponent, Paragraph, Tab, Tabs, TextLayout, TitleLayout],
  template: `
    <app-gallery-state name="app-tabs: primary and fitted, white, one disabled">
      <app-tabs color="primary" class="mb-4" [fitted]="true">
        <app-tab label="Mon épargne"><p class="p-4">48 920,57 €</p></app-tab>
        <app-tab label="Mes comptes agrégés"><p class="p-4">2 comptes</p></app-tab>
      </app-tabs>
      <app-tabs [selectedIndex]="1">
        <app-tab label="Entreprise"><p class="p-4">Plan d’épargne entreprise</p></app-tab>
        <app-tab label="Retraite"><p class="p-4">Plan d’épargne retraite</p></app-tab>
        <app-tab label="Actions" [disabled]="true" />
      </app-tabs>
    </app-gallery-state>
    <app-gallery-state [name]="'app-legacy-tabs; current: ' + year()">
      <app-legacy-tabs [tabs]="years" [disableScroll]="true" (tabClick)="year.set($event)" />
    </app-gallery-state>
    <app-gallery-state name="app-text-layout">
      <div class="grid gap-5">
        @for (look of texts; track look) {
          <app-text-layout title="À quel âge ?" [templateLayout]="look">
            <app-paragraph>L’âge légal dépend de votre année de naissance.</app-paragraph>
          </app-text-layout>
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-title-layout">
      @for (look of titles; track look) {
        <app-title-layout title="Partir à la retraite" [titleLayoutTemplate]="look" />
      }
    </app-gallery-state>
  `,
})
export default class TabsSection {
  /**
   * The looks come from the type object itself, so one added there appears here without an edit.
   * The values must stay distinct, because the template tracks its rows by them.
   */
  protected readonly titles = Object.values(TitleLayoutType);
  protected readonly texts = Object.values(TextLayoutType);
  /**
   * Turns each year into one entry: 2024 gives the label "Revenus 2024", the event value 2024 and
   * the initial selection.
   */
  protected readonly years = new LegacyTabs(
    [2025, 2024, 2023].map((year) => ({
      displayedLabel: `Revenus ${year}`,
      eventValue: year,
      isSelected: year === 2024,
    })),
  );
  /**
   * Starts at 0, which is none of the offered years, so the heading tells a received tabClick from
   * the preselected 2024.
   */
  protected readonly year = signal(0);
}
