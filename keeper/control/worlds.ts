import type { Context, Hono } from 'hono';
import { getCookie } from 'hono/cookie';
import { createKeeper } from '../app';
import { World } from '../world/world';

/** Milliseconds without a request after which a named world is dropped. */
export const IDLE_LIMIT = 10 * 60_000;
const COMMON = '';

interface Running {
  world: World;
  keeper: Hono;
  used: number;
}

/** A page without cookies names its world in the query string. */
const nameOf = (context: Context): string =>
  getCookie(context, 'keeper-world') ?? context.req.query('world') ?? COMMON;

/**
 * One server holds many worlds, each with its own employees, tokens and faults, so that journeys can run side by side.
 * A request belongs to the world that its cookie "keeper-world" names, made on first use, or to the common one.
 */
export class Worlds {
  private readonly running = new Map<string, Running>();

  constructor(private readonly strangersPort?: number) {}

  of(context: Context): Running {
    this.dropIdle();
    const name = nameOf(context);
    const running = this.running.get(name) ?? this.start(name);
    running.used = Date.now();
    return running;
  }

  drop(context: Context): void {
    this.running.delete(nameOf(context));
  }

  private start(name: string): Running {
    const world = new World({ name, strangersPort: this.strangersPort });
    const running = { world, keeper: createKeeper(world), used: Date.now() };
    this.running.set(name, running);
    return running;
  }

  private dropIdle(): void {
    for (const [name, { used }] of this.running)
      if (name !== COMMON && Date.now() - used > IDLE_LIMIT) this.running.delete(name);
  }
}
