/*
 * Lets the employee choose how to answer an allocation, then opens the step that matches the
 * choice. The first allocation the facade emits gives the id used to load its option, and the
 * choice is drawn only once both are present. The allocation's mandatory flag feeds the message
 * code and the address of each step, backward as well as forward. The facade carries the reply
 * from here to the next step, so nothing is passed in the navigation itself.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, switchMap, take } from 'rxjs';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { boAddress, type BoStep } from '../../builders/bo-address';
import { boMessageCode } from '../../builders/bo-message-codes';
import { BoFacade } from '../../data/bo-facade';
import { BoChoiceComponent } from '../components/bo-choice';

/**
 * A reply type without an entry here falls back to 'MIXED' in choose, so a type added later takes
 * the split route unless it is listed.
 */
const NEXT_STEPS: Readonly<Partial<Record<ProfitSharingReplyType, BoStep>>> = {
  [ProfitSharingReplyType.RECEIVE_ALL]: 'SYNTHESIS',
  [ProfitSharingReplyType.INVEST_ALL]: 'PLACE',
};

/** Invest all, receive all, or split. */
@Component({
  selector: 'app-bo-response-choice-page',
  imports: [BoChoiceComponent, CmsMessages, LoadState, PageLayout],
  template: `
    <app-page-layout>
      @if (bo(); as allocation) {
        <app-cms-messages [featureCode]="messagesCode()" [spacing]="true">
          <app-load-state [load]="offer">
            @if (option(); as profitSharingOption) {
              <app-bo-choice
                [bo]="allocation"
                [profitSharingOption]="profitSharingOption"
                (boChoiceSelection)="choose($event)"
                (updateSimulationNavigation)="goTo('TAX_SIMULATION')"
              />
            }
          </app-load-state>
        </app-cms-messages>
      }
    </app-page-layout>
  `,
})
export class BoResponseChoicePage {
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);

  protected readonly bo = toSignal(this.facade.getBo$);
  protected readonly option = toSignal(this.facade.getBoProfitSharingOption$);
  /** The option is held, unless its reload has failed after a change of directed scheme. */
  protected readonly offer = loadOnVisit(() =>
    this.facade.getBo$.pipe(
      filter(Boolean),
      take(1),
      switchMap(({ profitSharingId }) => this.facade.getOption(profitSharingId)),
    ),
  );
  /**
   * False both for an optional allocation and while none has arrived yet.
   */
  private readonly mandatory = computed(() => !!this.bo()?.mandatory);
  protected readonly messagesCode = computed(() => boMessageCode('REPONSE', this.mandatory()));

  constructor() {
    // One value of the flag is taken per visit: true puts 'MODIFY' behind the back link, false
    // puts 'INIT'. The computed contribution is dropped here too, because coming back from a later
    // step may leave one made for another choice.
    onEachVisit(() => this.facade.fromEdit$.pipe(take(1))).subscribe((fromEdit) => {
      this.facade.resetComputedContribution();
      const back = boAddress(fromEdit ? 'MODIFY' : 'INIT', this.mandatory());
      this.breadcrumbs.setBreadcrumb(header({ title: 'component.transaction.bo.title-choice', back }));
    });
  }

  /**
   * The reply is set and the former computation cleared before navigating, so the next step starts
   * from the new choice: INVEST_ALL, for example, leads to 'PLACE'.
   */
  protected choose(replyType: ProfitSharingReplyType): void {
    this.facade.initReply(replyType);
    this.facade.resetComputedContribution();
    this.goTo(NEXT_STEPS[replyType] ?? 'MIXED');
  }

  protected goTo(step: BoStep): void {
    void this.pages.forward(boAddress(step, this.mandatory()));
  }
}
