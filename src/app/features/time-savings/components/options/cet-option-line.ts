/*
 * Presents one option of a product and links it to its form control. The parent gives the option,
 * the control and the unit, and the line only passes events up: a click on a fund and a change of
 * performance period. It keeps no entry of its own, so the control is the one place where the
 * share lives.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import type { FundByFcp, PerformancePeriod } from '@features/funds/public';
import { FundAssets } from '@features/funds/public-ui/fund-assets';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { GridAssets } from '@features/funds/public-ui/grid-assets';
import type { ShareControl } from '../../builders/cet-options-form';
import type { CetInterrogationOption } from '../../models/cet';
import { ArticleAssets } from './article-assets';

/** One option with its field: a fund, a directed scheme or an article 83 contract. */
@Component({
  selector: 'app-cet-option-line',
  imports: [ArticleAssets, Card, FundAssets, FundAssetsLight, GridAssets, NgTemplateOutlet],
  host: { class: 'block', '[class.tq5-component-cet-options-fund-employer-contrib]': 'hasContribution()' },
  templateUrl: './cet-option-line.html',
})
export class CetOptionLine {
  readonly option = input.required<CetInterrogationOption>();
  /**
   * Has to be the control of this same `option`. The parent pairs them by index.
   */
  readonly control = input.required<ShareControl>();
  readonly unit = input.required<ContextUnit>();
  /**
   * Adds the contribution class on the host and gives the line its label.
   */
  readonly hasContribution = input(false);
  /**
   * Held by the parent and shared by its lines, so a change asked for here must come back through
   * this input.
   */
  readonly performanceUnit = input<PerformancePeriod>('one');
  readonly fundClick = output<FundByFcp>();
  readonly perfDateUnitChange = output<PerformancePeriod>();

  /**
   * Read once, when the line is created.
   */
  protected readonly isWide = inject(MediaProvider).isDesktop();
  /**
   * Fund amounts are in euros whatever the `unit` in which the share is entered.
   */
  protected readonly fundAmountUnit = ContextUnit.EUR;
  /**
   * Null, rather than an empty string, stands for no label.
   */
  protected readonly contributionLabel = computed(() =>
    this.hasContribution() ? 'component.cet.option.employer-contribution.with' : null,
  );
}
