/*
 * Checks what a page hears from a navigation card, both as a native click and through `navClick`,
 * when the card is enabled and when it is disabled. A small host component listens both ways and
 * writes each event into one list.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideTestApp } from '@core/testing/test-app';
import { NavigationCard } from './navigation-card';

@Component({
  imports: [NavigationCard],
  template: `<app-navigation-card [card]="card" (click)="count('click')" (navClick)="count('navClick')" />`,
})
class Page {
  card = { isDisplayed: true, label: 'Transfer', disabled: false };
  heard: string[] = [];
  count(event: string): void {
    this.heard.push(event);
  }
}

describe('a card that leads somewhere', () => {
  const press = (disabled: boolean) => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(Page);
    // Set before the first change detection, so the card is rendered in this state from the start.
    fixture.componentInstance.card.disabled = disabled;
    fixture.detectChanges();
    const find = (selector: string) =>
      fixture.debugElement.query(By.css(selector)).nativeElement as HTMLElement;
    const button = find('[role=button]');
    // Clicks the label, not the button around it, to show that a press deep inside counts too.
    find('p').click();
    button.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    return { heard: fixture.componentInstance.heard, button };
  };

  it('hands a press and the Enter key to the page once', () => {
    const { heard } = press(false);
    // Two presses, one by click and one by Enter, each heard in two ways, make four entries.
    // Sorting keeps the order of the listeners out of the test.
    expect(heard.sort()).toEqual(['click', 'click', 'navClick', 'navClick']);
  });

  it('hands on nothing while it is disabled', () => {
    const { heard, button } = press(true);
    expect(heard).toEqual([]);
    // A tab index of -1 takes the disabled card out of the tab order.
    expect(button.tabIndex).toBe(-1);
  });
});
