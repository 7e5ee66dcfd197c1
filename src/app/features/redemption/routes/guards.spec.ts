/*
 * Checks which guards let a visitor through at each point of the course. The tests drive the
 * facade, answer its requests with fake replies, then run the exports of the guards module and
 * compare the names of those that pass. The helpers build on each other: `enter` comes first, then
 * a course is started, savings are loaded and funds are chosen.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { ActivatedRouteSnapshot, CanActivateFn, RouterStateSnapshot } from '@angular/router';
import { Router, UrlTree } from '@angular/router';
import { RedemptionFacade } from '../data/redemption-facade';
import { at, caseOf, demandRecord, familyOf, SAVINGS, setUpRedemption } from '../testing/samples';
import * as guards from './guards';

describe('the guards of the redemption pages', () => {
  let facade: RedemptionFacade;

  const run = (guard: CanActivateFn) =>
    TestBed.runInInjectionContext(() => guard({} as ActivatedRouteSnapshot, {} as RouterStateSnapshot));
  // Treats each export of the module as a guard, so a new one appears in these lists as soon as it
  // passes. The comparison with `true` matters: a redirect is a `UrlTree`, which is truthy too.
  const passing = () =>
    Object.entries(guards)
      .filter(([, guard]) => run(guard) === true)
      .map(([name]) => name.replace('require', ''))
      .sort();

  function answer(path: string, body: object): void {
    // Unlike `expectOne`, `match` does not fail when several requests with this ending are open.
    const requests = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith(path));
    at(requests, -1).flush(body);
  }

  function enter(demand = {}): void {
    facade.loadInitialMobileData();
    answer('CURRENT', demand);
  }

  function loadSavings(): void {
    // The request must be open before `answer` can find it, hence the subscription first.
    facade.getRedeemableSavings(false).subscribe();
    answer('redeemableSavings', SAVINGS);
  }

  function chooseFunds(): void {
    // Needs loaded savings, as the plan comes from the facade's state.
    const plan = at(facade.getStateSnapshot().redeemableSavingData?.redeemableSavings);
    facade.updateRedemptionChoice('QUALIFIED');
    facade.updateSelectedRedeemableSaving(plan);
    facade.updateSelectedCompartment(at(plan.compartments));
  }

  beforeEach(() => {
    setUpRedemption();
    facade = TestBed.inject(RedemptionFacade);
  });

  it('lead to the entry page, or to the cases, while nothing is loaded', () => {
    const targetOf = (guard: CanActivateFn) => {
      const result = run(guard);
      return result instanceof UrlTree && TestBed.inject(Router).serializeUrl(result);
    };
    expect(passing()).toEqual([]);
    expect(targetOf(guards.requireInputMode)).toBe('/redemption/in-progress-demand');
    expect(targetOf(guards.requireReason)).toBe('/early-release');
  });

  it('open each step once the one before has prepared it, and close the placement at a new start', () => {
    enter();
    facade.startCourse('AVAILABLE');
    expect(passing()).toEqual(['Entry']);
    loadSavings();
    expect(passing()).toEqual(['Entry', 'Savings']);
    chooseFunds();
    expect(passing()).toEqual(['Entry', 'InputMode', 'Origin', 'Plan', 'Savings']);
    facade.startCourse('AVAILABLE');
    expect(passing()).toEqual(['Entry']);
  });

  it('open no amount of an early release on the savings that were loaded for the other course', () => {
    enter();
    facade.startCourse('AVAILABLE');
    loadSavings();
    facade.startCourse('LOCKED');
    expect(passing()).toEqual(['Course', 'Entry']);
    facade.updateRedemptionEarlyReleaseFamily(familyOf());
    facade.updateRedemptionEarlyReleaseItem(caseOf());
    // Loaded a second time, since the savings of the first course no longer let `Savings` pass.
    loadSavings();
    expect(passing()).toEqual(['Case', 'Course', 'Entry', 'Family', 'Savings']);
  });

  it('leave only the ending open after the demand is sent, until the next entry', () => {
    enter();
    facade.startCourse('AVAILABLE');
    loadSavings();
    chooseFunds();
    facade.postRedemptionDemand().subscribe();
    answer('redemptionDemands', demandRecord());
    expect(passing()).toEqual(['PostedDemand']);
    // Sending has closed even `Entry`. A new entry opens it again, and `COMPLETE` among the
    // actions comes with `DemandToComplete`.
    enter(demandRecord({ type: 'LOCKED', availableActions: ['COMPLETE'] }));
    expect(passing()).toEqual(['DemandToComplete', 'Entry']);
  });
});
