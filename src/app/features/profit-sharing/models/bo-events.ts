/** Published by the close button of the reply's header; the exit overlay answers it. */
export const EXIT_BO = 'EXIT_BO';

declare module '@core/events/app-events' {
  interface AppEvents {
    EXIT_BO: undefined;
  }
}
