/*
 * Renders the employer contribution components on sample data, with the media and message
 * dependencies replaced for everything below this component. Data arrives by two routes: the
 * overviews are built by the injected factory and passed as inputs, while the store is filled in
 * the constructor, before the template creates its children. The rules component receives no input
 * here, so what it shows has to come from what it injects.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import type { ActionLinks } from '@design-system/alerts/action-link';
import { EmployerContributionOverviewFactory } from '@features/employer-contribution/builders/employer-contribution-overview-factory';
import { ActionLinksComponent } from '@features/employer-contribution/components/action-links-component';
import { OverviewComponent } from '@features/employer-contribution/components/overview-component';
import { RulesComponent } from '@features/employer-contribution/components/rules-component';
import { SimulationComponent } from '@features/employer-contribution/components/simulation-component';
import { EmployerContributionMessageFacade } from '@features/employer-contribution/data/employer-contribution-message-facade';
import { EmployerContributionStore } from '@features/employer-contribution/data/employer-contribution-store';
import { euros, familyOf, originOf, ruleOf } from '@features/employer-contribution/testing/samples';
import { GalleryState } from '../state';

/**
 * Partial lets the type accept just these three methods. A child that comes to call another member
 * of MediaProvider needs it added here.
 */
const DESKTOP: Partial<MediaProvider> = {
  // The three answers have to agree, as a component may ask any one of them.
  isAppMobile: () => false,
  isMobile: () => false,
  isDesktop: () => true,
};

/** As the web front shows them, on a desktop. */
@Component({
  imports: [ActionLinksComponent, GalleryState, OverviewComponent, RulesComponent, SimulationComponent],
  providers: [
    { provide: MediaProvider, useValue: DESKTOP },
    { provide: EmployerContributionMessageFacade, useValue: { getMessages: () => of(null) } },
  ],
  template: `
    <app-gallery-state name="Overview outside the phone app">
      <app-employer-contribution-overview-component [overview]="open" />
    </app-gallery-state>
    <app-gallery-state name="Its short form, after the last day">
      <app-employer-contribution-overview-component [overview]="tooLate" />
    </app-gallery-state>
    <app-gallery-state name="A simulation after the last day">
      <app-employer-contribution-simulation-component
        [productContribution]="{ overview: tooLate, hasSimulation: true, hasMutualContribution: false }"
      />
    </app-gallery-state>
    <app-gallery-state name="Shortcuts as a card">
      <app-action-links [actions]="actions" />
    </app-gallery-state>
    <app-gallery-state name="Rules on a desktop">
      <app-employer-contribution-rules-component />
    </app-gallery-state>
  `,
})
export default class EmployerContributionSection {
  /**
   * Must stay ahead of the two overviews, since field initialisers run in the order written.
   */
  private readonly overviews = inject(EmployerContributionOverviewFactory);

  /**
   * The date lies far ahead, so the last day has not passed when the gallery is opened.
   */
  protected readonly open = this.overviews.create(originOf('GLOBAL', { card: '2099-12-31' }), true);
  /**
   * Same origin with a date gone by; it feeds both the short form and the simulation.
   */
  protected readonly tooLate = this.overviews.create(originOf('GLOBAL', { card: '2020-12-31' }), true);
  /**
   * Covers both values of redirect: the first link carries a code as its navigationUrl, the second
   * a path.
   */
  protected readonly actions: ActionLinks = {
    title: 'component.employer-contribution.container.actions.title',
    links: [
      {
        label: 'component.common.action-link.i-make-payment',
        icon: 'tq5:investmentwitharrow',
        redirect: false,
        navigationUrl: 'EP_OP_VLIB',
      },
      {
        label: 'component.common.action-link.i-invest-day-off',
        icon: 'tq5:day-off',
        redirect: true,
        navigationUrl: '/dev/gallery',
      },
    ],
  };

  /**
   * Runs after the field initialisers, so the factory is already there to be used.
   */
  constructor() {
    // The store is not among this component's own providers, so the instance comes from further up
    // and the patch reaches whoever else shares it.
    const store = inject(EmployerContributionStore);
    // Builds one rule entry for each of PEE and PER, both with a ceiling of 1000 euros and a
    // single rule.
    store.patchState({
      detailed: this.overviews.createDetail(originOf('GLOBAL', { families: [familyOf('PEE')] })),
      productFamilyRules: ['PEE', 'PER'].map((code) => ({
        productFamily: { code, displayableCode: code },
        ceiling: euros(1000),
        rules: [ruleOf()],
      })),
    });
    // Comes after the patch, so that PEE is already among the product family rules when it is
    // selected. The code has to be one of those listed there.
    store.setSelectedProductFamilyRule('PEE');
  }
}
