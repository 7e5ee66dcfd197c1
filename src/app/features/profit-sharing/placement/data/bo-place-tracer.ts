/*
 * Builds the analytics traces of these pages and publishes them on the event bus as a view or an
 * action. The channel, the mandatory flag, the reply type and the selected plan are read afresh
 * through the private getters on each call, so a trace describes the state at that moment and must
 * be sent before that state moves on. Callers pass only what this state does not tell, such as the
 * chosen unit or the donation type.
 */
import { inject, Injectable } from '@angular/core';
import { BoTraceBuilder, boTraceCode } from '@core/analytics/catalogue/profit-sharing-traces';
import * as TraceLabels from '@core/analytics/labels';
import type { Trace } from '@core/analytics/trace';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BoFacade } from '../../data/bo-facade';
import type { BoUnit } from '../../models/bo-reply';
import type { DonationType } from '../../models/bo-values';

type Screen = Parameters<typeof boTraceCode>[0];

const { common, mobile, web } = TraceLabels;
/**
 * Reply types without an entry give an undefined `allocationType` in the trace.
 */
const ALLOCATION_TYPES: Readonly<Partial<Record<ProfitSharingReplyType, string>>> = {
  INVEST_ALL: 'Je_place',
  MIXED: 'Je_place_et_je_percois',
};

/** The traces of the split and the placement pages, for the reply in progress. */
@Injectable({ providedIn: 'root' })
export class BoPlaceTracer {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly facade = inject(BoFacade);

  traceSplitUnitChange(unit: BoUnit): void {
    const clicLabel = unit === ContextUnit.EUR ? web.clic.enEuro : web.clic.enPourcentage;
    this.bus.publish('ACTION', this.splitClick('BO_INIT_MIXED_ACTION', clicLabel));
  }

  /**
   * Returns the trace without publishing it, unlike the `trace` methods; sending it is left to the
   * caller.
   */
  getTraceForTax(): Trace {
    return this.splitClick('BO_RESPONSE_MIXED_ACTION', mobile.clic.modifierTauxMarginal);
  }

  traceNavigation(): void {
    const code = boTraceCode('BO_PLACE_PRODUCT', this.mandatory);
    this.bus.publish('VIEW', BoTraceBuilder.createBoSimpleTrace(this.isApp, code, this.replyType));
  }

  /** Always from the web front's table. */
  traceDirectedScheme(): void {
    const code = boTraceCode('BO_PLACE_PRODUCT_ACTION', this.mandatory);
    const label = web.clic.voirModeGestionPilotee;
    this.bus.publish('ACTION', BoTraceBuilder.createBoSimpleTrace(false, code, this.replyType, label));
  }

  /** A click, which the tag manager expects as a view. */
  traceValidateInvestment(): void {
    this.bus.publish('VIEW', this.placeClick('BO_PLACE_PRODUCT_ACTION', common.jeContinue, this.product));
  }

  traceUnitChangeAction(unit: BoUnit): void {
    const label = unit === ContextUnit.EUR ? mobile.clic.enEuro : mobile.clic.enPourcentage;
    this.bus.publish('ACTION', this.placeClick('BO_PLACE_PRODUCT_ACTION', label));
  }

  traceInfoClick(): void {
    this.bus.publish('ACTION', this.placeClick('BO_PLACE_FUND_ACTION', common.choixFondInfobulle));
  }

  /**
   * Destructuring `this` runs each getter once, at the time of the call.
   */
  traceFundsView(clicLabel?: string): void {
    const { isApp, mandatory, replyType, product } = this;
    this.bus.publish(
      'VIEW',
      BoTraceBuilder.createBoPlaceNavigationTrace(isApp, mandatory, replyType, product, clicLabel),
    );
  }

  /**
   * `donationType` comes before the plan in the builder's arguments, and both may be undefined, so
   * their order matters when this call is edited.
   */
  traceFundsValidation(donationType?: DonationType): void {
    const { isApp, mandatory, replyType, product } = this;
    const trace = BoTraceBuilder.createBoPlaceValidationTrace(
      isApp,
      mandatory,
      replyType,
      donationType,
      product,
    );
    this.bus.publish('ACTION', trace);
  }

  /** Its channel follows the width of the screen. */
  traceFundClicked(): void {
    // The same flag picks the label and the channel, so the two agree. It is passed on explicitly
    // because `placeClick` would otherwise fall back to `isApp`, which asks another question of
    // the media provider.
    const isPhone = this.media.isMobile();
    const label = isPhone ? mobile.clic.voirFicheFond : web.clic.ficheFond;
    this.bus.publish('ACTION', this.placeClick('BO_PLACE_FUND_ACTION', label, this.product, isPhone));
  }

  private get isApp(): boolean {
    return this.media.isAppMobile();
  }

  /**
   * Without a loaded `getBo()` result the reply counts as not mandatory, so a trace can still be
   * built.
   */
  private get mandatory(): boolean {
    return !!this.facade.getBo()?.mandatory;
  }

  private get replyType(): ProfitSharingReplyType {
    return this.facade.getReplyType() ?? ProfitSharingReplyType.NO_RESPONDED;
  }

  private get product(): string | undefined {
    return this.facade.getSelectedProduct()?.displayableLabel;
  }

  private splitClick(screen: Screen, clicLabel: string): Trace {
    return BoTraceBuilder.createBoCompleteTrace(this.isApp, boTraceCode(screen, this.mandatory), {
      clicLabel,
    });
  }

  /**
   * Callers that leave out `product` send a trace without a plan, even if one is selected. The
   * default of `isMobile` is worked out on each call.
   */
  private placeClick(screen: Screen, clicLabel: string, product?: string, isMobile = this.isApp): Trace {
    const values = { clicLabel, allocationType: ALLOCATION_TYPES[this.replyType], product };
    return BoTraceBuilder.createBoCompleteTrace(isMobile, boTraceCode(screen, this.mandatory), values);
  }
}
