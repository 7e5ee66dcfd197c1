/*
 * Checks that a parent which replaces its tabs in response to tabClick does not set off an endless
 * exchange of new tabs and new events.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LegacyTabsComponent } from './legacy-tabs-component';
import { LegacyTabs } from './legacy-tabs';

/**
 * Without an argument no tab is marked, so the component falls back to the first, 2025.
 */
const years = (selected?: number) =>
  new LegacyTabs(
    [2025, 2024, 2023].map((year) => ({
      displayedLabel: String(year),
      eventValue: year,
      isSelected: year === selected,
    })),
  );

@Component({
  imports: [LegacyTabsComponent],
  template: '<app-legacy-tabs [tabs]="tabs()" (tabClick)="show($event)" />',
})
class Page {
  readonly tabs = signal(years());
  readonly shown: number[] = [];

  /** As some pages do, builds its tabs anew for each choice. */
  show(year: number): void {
    this.shown.push(year);
    this.tabs.set(years(year));
  }
}

describe('the tabs of a page that builds them anew for each choice', () => {
  it('report the first one and each choice once', async () => {
    const fixture = TestBed.createComponent(Page);
    await fixture.whenStable();
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('[role=tab]:nth-child(2)')?.click();
    await fixture.whenStable();
    // The first render reports 2025 and the click 2024. Both times show() supplies new objects
    // with the same value, which must add no further entry.
    expect(fixture.componentInstance.shown).toEqual([2025, 2024]);
  });
});
