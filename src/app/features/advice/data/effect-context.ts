import { inject } from '@angular/core';
import { Requests } from '@core/api/requests';
import { AdviceService } from '@core/api/services/advice-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { defer, type Observable } from 'rxjs';
import { selectAdviceState } from './advice-selectors';

/** What the effects of the slice have in common. */
export function injectEffectContext() {
  const user = inject(UserProvider);
  const bus = inject(EventBus);
  const state = inject(Store).selectSignal(selectAdviceState);
  return {
    actions: inject<Actions>(Actions),
    api: inject(AdviceService),
    requests: inject(Requests),
    bus,
    state,
    /** Whatever `send` throws fails this request, and not the effect. */
    call: <T>(send: (employeeId: string) => Observable<T>) => defer(() => send(user.requireEmployeeId())),
    requireId: (name: 'profileId' | 'projectId' | 'adviceId'): string => {
      const id = state()[name];
      if (id === null) throw new Error(`The advice store holds no ${name}`);
      return id;
    },
  };
}

export const FUNCTIONAL = { functional: true } as const;

/** An empty answer must fail the request, and not the reducer. */
export function requireRecord<T extends { id: string }>(answer: T | null): T {
  if (!answer?.id) throw new Error('The answer has no id');
  return answer;
}
