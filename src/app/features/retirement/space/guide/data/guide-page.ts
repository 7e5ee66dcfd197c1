import { computed, inject, signal, type Signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { NEVER, of, switchMap, take } from 'rxjs';
import {
  type RetirementInfoTraceCode,
  RetirementTraceBuilder,
} from '@core/analytics/catalogue/retirement-traces';
import { EventBus } from '@core/events/event-bus';
import { CmsContentType } from '@core/models/cms-values';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { Texts } from '@design-system/formatters/texts';
import { RetirementFacade } from '../../data/retirement-facade';
import type { RetirementProductVm, RetirementThemeVm } from '../models/retirement-guide';

export interface GuidePageOptions {
  view: RetirementInfoTraceCode;
  /** What the page's trace names beside the product. */
  detailOf?: (product?: RetirementProductVm) => string | undefined;
  /** Whether the product has what the address names. */
  exists?: (product?: RetirementProductVm) => boolean;
  /** Back leads to the theme, and not to the guide's home. */
  isBelowTheme?: true;
}

export interface GuidePage {
  readonly theme: PageLoad<RetirementThemeVm>;
  /** Undefined when the address names a kind of plan that the theme doesn't have. */
  readonly product: Signal<RetirementProductVm | undefined>;
  readonly hasSeveralProducts: Signal<boolean>;
  /** The address of one of the guide's pages, for this theme and the shown product. */
  readonly addressOf: (page: string) => string;
  readonly showProduct: (product?: RetirementProductVm) => void;
}

/**
 * What the pages of one theme share: at each visit it finds the theme and the product of the address, sets the header
 * and traces the view. An address that names nothing leads to the guide's home.
 */
export function injectGuidePage({ view, detailOf, exists, isBelowTheme }: GuidePageOptions): GuidePage {
  const breadcrumbs = inject(BreadcrumbStore);
  const bus = inject(EventBus);
  const facade = inject(RetirementFacade);
  const pages = inject(PageStack);
  const texts = inject(Texts);
  const params = inject(ActivatedRoute).snapshot.paramMap;
  const themeId = Number(params.get('themeId'));
  const type = Object.values(CmsContentType).find((name) => name === params.get('product'));
  const product = signal<RetirementProductVm | undefined>(undefined);

  // Any segment that is no kind of plan stands for the first product.
  const addressOf = (page: string): string =>
    `${page}/${themeId}/${encodeURIComponent(product()?.type ?? '-')}`;

  const show = ({ title, products }: RetirementThemeVm, shown?: RetirementProductVm): void => {
    product.set(shown);
    bus.publish(
      'VIEW',
      RetirementTraceBuilder.createRetirementTrace(view, shown?.label, title, detailOf?.(shown)),
    );
    const names = shown && products.length > 1 && { theme: title, product: shown.label ?? '' };
    breadcrumbs.setBreadcrumb(
      header({
        title: names ? texts.get('page.retirement.info.mobile.breadcrumb', names) : title,
        back: isBelowTheme
          ? addressOf(RetirementRoute.RETIREMENT_INFO_THEME_FULL)
          : RetirementRoute.RETIREMENT_INFO_HOME_FULL,
      }),
    );
  };

  const theme = loadOnVisit(() =>
    facade.loadRetirementGuides().pipe(
      switchMap(() => facade.themesData$),
      take(1),
      pages.afterMove(),
      switchMap((themes) => {
        const found = themes[themeId];
        const shown = product() ?? found?.products.find((each) => !type || each.type === type);
        if (!found || exists?.(shown) === false) {
          void pages.backTo(RetirementRoute.RETIREMENT_INFO_HOME_FULL);
          return NEVER;
        }
        show(found, shown);
        return of(found);
      }),
    ),
  );

  return {
    theme,
    product: product.asReadonly(),
    hasSeveralProducts: computed(() => (theme.value()?.products.length ?? 0) > 1),
    addressOf,
    showProduct: (shown) => {
      const current = theme.value();
      if (current) show(current, shown);
    },
  };
}
