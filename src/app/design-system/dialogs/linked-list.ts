/** An ordered list of values, compared by identity. */
export class LinkedList<T> {
  /**
   * Index 0 is the head. The rest parameter of the constructor makes this a fresh array, not
   * shared with a caller's own.
   */
  private readonly values: T[];

  constructor(...values: T[]) {
    this.values = values;
  }

  get head(): T | undefined {
    return this.values[0];
  }

  get tail(): T | undefined {
    return this.values.at(-1);
  }

  get length(): number {
    return this.values.length;
  }

  [Symbol.iterator](): Iterator<T> {
    // Walks the live array, so changes made during a loop show up in it; `toArray` gives a
    // snapshot instead.
    return this.values.values();
  }

  /** Puts the value behind the first `after`; false when that is not there. */
  insert(value: T, after: T, refuseDuplicates = false): boolean {
    const index = this.values.indexOf(after);
    // Putting x behind a in [a, b, a] gives [a, x, b, a]. A refused duplicate also returns false.
    return index >= 0 && this.add(index + 1, value, refuseDuplicates);
  }

  append(value: T, refuseDuplicates = false): boolean {
    return this.add(this.length, value, refuseDuplicates);
  }

  prepend(value: T, refuseDuplicates = false): boolean {
    return this.add(0, value, refuseDuplicates);
  }

  remove(value: T): T | undefined {
    const index = this.values.indexOf(value);
    // Removes only the first match. Without the check, index -1 would make `splice` take the last
    // value.
    return index < 0 ? undefined : this.values.splice(index, 1)[0];
  }

  removeHead(): T | undefined {
    return this.values.shift();
  }

  removeTail(): T | undefined {
    return this.values.pop();
  }

  first(count: number): T[] {
    // A count beyond the length gives all values; a negative one leaves values off the end.
    return this.values.slice(0, count);
  }

  toArray(): T[] {
    return [...this.values];
  }

  isDuplicate(value: T): boolean {
    return this.values.includes(value);
  }

  private add(index: number, value: T, refuseDuplicates: boolean): boolean {
    // Looks through the whole list, not just the neighbours, and leaves it unchanged on refusal.
    if (refuseDuplicates && this.isDuplicate(value)) return false;
    this.values.splice(index, 0, value);
    return true;
  }
}

/**
 * First in, first out: values join at the tail and leave at the head. `enqueue` accepts
 * duplicates, and `dequeue` gives undefined when empty.
 */
export class LinkedQueue<T> extends LinkedList<T> {
  get front(): T | undefined {
    return this.head;
  }

  enqueue(value: T): boolean {
    return this.append(value);
  }

  dequeue(): T | undefined {
    return this.removeHead();
  }
}
