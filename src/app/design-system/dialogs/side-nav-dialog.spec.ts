/*
 * Checks the stack of side panels through its services, and the linked list on its own. The panel
 * tests open through the service, close through the shared ref and ask the helper which panel is
 * left on top. Each list case changes a fresh list of 1, 2, 3 and compares both the answer and
 * what remains.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { LinkedList } from './linked-list';
import { SideNavDialogRef, SideNavDialogService, SideNavHelper } from './side-nav-dialog';

describe('side panels', () => {
  const panel = (title: string) => ({ component: class {}, title });

  it('close from the top, each telling its own caller', () => {
    const service = TestBed.inject(SideNavDialogService);
    const ref = TestBed.inject(SideNavDialogRef);
    const heard: unknown[] = [];
    const listen = (name: string) => ({
      next: (value: unknown) => heard.push([name, value]),
      complete: () => heard.push([name, 'end']),
    });
    TestBed.inject(EventBus)
      .of('SIDE_NAV_DIALOG_CLOSE')
      .subscribe(() => heard.push('announced'));

    // Nothing is open yet, so this returns early: neither a result nor an announcement may reach
    // `heard`.
    ref.close('nobody');
    service.open(panel('one')).afterClosed()?.subscribe(listen('one'));
    service.open(panel('two')).afterClosed()?.subscribe(listen('two'));
    ref.close(2);

    // The order is fixed: value, completion, then the event on the bus. Panel one hears nothing,
    // as each panel has its own subject.
    expect(heard).toEqual([['two', 2], ['two', 'end'], 'announced']);
    expect(TestBed.inject(SideNavHelper).getCurrentData()?.title).toBe('one');
  });

  it('keep the panel that a caller opens in answer to a result', () => {
    const service = TestBed.inject(SideNavDialogService);
    service
      .open(panel('one'))
      .afterClosed()
      ?.subscribe(() => service.open(panel('next')));
    // Panel one is off the stack before its subscriber opens the next. Were it removed after the
    // emit, the new panel would go instead.
    TestBed.inject(SideNavDialogRef).close();
    expect(TestBed.inject(SideNavHelper).getCurrentData()?.title).toBe('next');
  });
});

describe('LinkedList', () => {
  // The third argument of `insert` refuses a value that the list already holds: 3 behind 1 answers
  // false. `prepend` without such a flag takes a second 3.
  it.each<[what: string, change: (list: LinkedList<number>) => unknown, answer: unknown, left: number[]]>([
    ['insert behind a value', (list) => list.insert(9, 2), true, [1, 2, 9, 3]],
    ['insert behind a value it does not hold', (list) => list.insert(9, 5), false, [1, 2, 3]],
    ['insert a duplicate', (list) => list.insert(3, 1, true), false, [1, 2, 3]],
    ['prepend a duplicate that may be one', (list) => list.prepend(3), true, [3, 1, 2, 3]],
    ['remove the tail', (list) => [list.remove(3), list.tail], [3, 2], [1, 2]],
    ['remove a value it does not hold', (list) => list.remove(9), undefined, [1, 2, 3]],
    ['give more than there is', (list) => list.first(5), [1, 2, 3], [1, 2, 3]],
  ])('can %s', (_, change, answer, left) => {
    const list = new LinkedList(1, 2, 3);
    expect(change(list)).toEqual(answer);
    expect([...list]).toEqual(left);
  });
});
