import type { ApplicationConfiguration, CmsMessage, MaintenanceSwitch } from '@core/models/cms';
import type { RouteName } from '../http/route-table';

/** Makes a route misbehave until the next change of settings, or for a number of calls. */
export interface Fault {
  route: RouteName;
  /** Without one, every method of the route. */
  method?: string;
  /** Milliseconds before anything is answered. */
  delay?: number;
  /** Answers this status in place of the real answer; without one the route answers as usual. */
  status?: number;
  /** The answer's body as JSON; an error body with the code "technical_error" when absent. */
  body?: unknown;
  /** Answers 200 with something that is no JSON. */
  rubbish?: boolean;
  /** How many calls are affected; without it, all. */
  times?: number;
}

/** What a test or a developer may set, apart from what the employees do. */
export interface Settings {
  maintenance: MaintenanceSwitch;
  update: ApplicationConfiguration;
  /** Shown to everybody above the choices of the sign-in page. */
  signInMessages: CmsMessage[];
  /** Seconds that an access token lives. */
  tokenLifetime: number;
  faults: Fault[];
}

export const usualSettings = (): Settings => ({
  maintenance: { enabled: false },
  update: {},
  signInMessages: [],
  tokenLifetime: 7200,
  faults: [],
});
