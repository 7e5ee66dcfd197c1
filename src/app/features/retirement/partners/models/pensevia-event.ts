import { ValueOf, valueSet } from '@core/models/value-set';

export const PenseviaIframeEventType = valueSet('IFRAME_HEIGHT', 'STEP_INFO', 'URL');
export type PenseviaIframeEventType = ValueOf<typeof PenseviaIframeEventType>;

/** Booking an appointment, changing a booked one, or the end of the payment. */
export const PenseviaStepType = valueSet('WIZARDCREATE', 'WIZARDEDIT', 'CONFIRMATION');
export type PenseviaStepType = ValueOf<typeof PenseviaStepType>;

/** DTH is the day and time, RIS the career statement. */
export const PenseviaCreateStep = valueSet('INFO', 'DTH', 'RIS', 'RECAP', 'PAIEMENT');
export type PenseviaCreateStep = ValueOf<typeof PenseviaCreateStep>;

export const PenseviaEditStep = valueSet('OPTION', 'DTH', 'RECAP');
export type PenseviaEditStep = ValueOf<typeof PenseviaEditStep>;

export const PenseviaConfirmationStep = valueSet('PAIEMENT_OK');
export type PenseviaConfirmationStep = ValueOf<typeof PenseviaConfirmationStep>;

export interface PenseviaHeightEvent {
  eventType: 'IFRAME_HEIGHT';
  /** In CSS pixels. */
  height: number;
}

export interface PenseviaDownloadEvent {
  eventType: 'URL';
  /** Empty when the partner gave none. */
  url: string;
}

interface Step<Type extends PenseviaStepType, Name> {
  eventType: 'STEP_INFO';
  type: Type;
  name: Name;
  /** The partner's own step number. */
  index: unknown;
}

export type PenseviaCreateStepEvent = Step<'WIZARDCREATE', PenseviaCreateStep>;
export type PenseviaEditStepEvent = Step<'WIZARDEDIT', PenseviaEditStep>;
export type PenseviaConfirmationStepEvent = Step<'CONFIRMATION', PenseviaConfirmationStep>;
export type PenseviaStepEvent =
  PenseviaCreateStepEvent | PenseviaEditStepEvent | PenseviaConfirmationStepEvent;

/** What the partner's page tells the app. */
export type PenseviaIframeEvent = PenseviaHeightEvent | PenseviaDownloadEvent | PenseviaStepEvent;
