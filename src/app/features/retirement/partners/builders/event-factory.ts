/*
 * Sorts the untyped messages of a partner's page and copies their usable fields into typed events.
 * `create` picks a branch by the kind of message, step messages are split once more by
 * `step_type`, and the last method in the chain checks its own fields. Whatever fails a check ends
 * as null. The origin is used here only to judge download addresses, so comparing the sender with
 * the expected partner is up to the caller.
 */
import { Injectable } from '@angular/core';
import { parseUrl } from '@core/helpers/parse-url';
import {
  PenseviaConfirmationStep,
  type PenseviaConfirmationStepEvent,
  PenseviaCreateStep,
  type PenseviaCreateStepEvent,
  type PenseviaDownloadEvent,
  PenseviaEditStep,
  type PenseviaEditStepEvent,
  type PenseviaHeightEvent,
  type PenseviaIframeEvent,
  PenseviaIframeEventType,
  type PenseviaStepEvent,
  PenseviaStepType,
} from '../models/pensevia-event';

/** Any page can post any data: no field is taken on trust. */
export interface PartnerMessage {
  origin: string;
  data?: Readonly<Record<string, unknown>> | null;
}

/**
 * Makes the comparisons ignore case; a value that is not a string becomes '', which matches no
 * known name.
 */
const upper = (value: unknown): string => (typeof value === 'string' ? value.toUpperCase() : '');
const among = <T extends string>(names: Readonly<Record<string, T>>, name?: string): T | undefined =>
  Object.values(names).find((each) => each === name);

/** Turns a window message of the partner's page into an event, or null when it is none. */
@Injectable({ providedIn: 'root' })
export class EventFactory {
  create(message: PartnerMessage): PenseviaIframeEvent | null {
    // `type` counts only if `event` is empty or not a string: `{ event: 'other', type: 'URL' }` is
    // ignored, while `{ event: '', type: 'url' }` is a download.
    switch (upper(message.data?.event) || upper(message.data?.type)) {
      case PenseviaIframeEventType.IFRAME_HEIGHT:
        return this.createHeightEvent(message);
      case PenseviaIframeEventType.URL:
        return this.createDownloadEvent(message);
      case PenseviaIframeEventType.STEP_INFO:
        return this.createStepEvent(message);
      default:
        return null;
    }
  }

  private createHeightEvent({ data }: PartnerMessage): PenseviaHeightEvent | null {
    const height = data?.height;
    // Refuses the text '812', zero, negative numbers, NaN and Infinity, so a height event carries
    // a number that can be used as a size.
    const isUsable = typeof height === 'number' && Number.isFinite(height) && height > 0;
    return isUsable ? { eventType: 'IFRAME_HEIGHT', height } : null;
  }

  /** The address goes to the system browser, which would open any scheme. */
  private createDownloadEvent({ data, origin }: PartnerMessage): PenseviaDownloadEvent | null {
    const url = typeof data?.value === 'string' ? data.value : '';
    const isSafe = parseUrl(url)?.protocol === 'https:' || url.startsWith(`${origin}/`);
    return !url || isSafe ? { eventType: 'URL', url } : null;
  }

  private createStepEvent(message: PartnerMessage): PenseviaStepEvent | null {
    switch (upper(message.data?.step_type)) {
      case PenseviaStepType.WIZARDCREATE:
        return this.createCreateStepEvent(message);
      case PenseviaStepType.WIZARDEDIT:
        return this.createEditStepEvent(message);
      case PenseviaStepType.CONFIRMATION:
        return this.createConfirmationStepEvent(message);
      default:
        return null;
    }
  }

  private createCreateStepEvent({ data }: PartnerMessage): PenseviaCreateStepEvent | null {
    const name = among(PenseviaCreateStep, upper(data?.step_name));
    return name ? { eventType: 'STEP_INFO', type: 'WIZARDCREATE', name, index: data?.step_number } : null;
  }

  private createEditStepEvent({ data }: PartnerMessage): PenseviaEditStepEvent | null {
    // Only the part before the first underscore counts: 'dth_2' becomes 'DTH_2', then 'DTH'.
    // Booking names are compared whole, so 'DTH_2' is refused there.
    const name = among(PenseviaEditStep, upper(data?.step_name).split('_')[0]);
    return name ? { eventType: 'STEP_INFO', type: 'WIZARDEDIT', name, index: data?.step_number } : null;
  }

  private createConfirmationStepEvent({ data }: PartnerMessage): PenseviaConfirmationStepEvent | null {
    // Compared whole, because cutting at the underscore would reduce PAIEMENT_OK to a name that is
    // not in the set.
    const name = among(PenseviaConfirmationStep, upper(data?.step_name));
    return name ? { eventType: 'STEP_INFO', type: 'CONFIRMATION', name, index: data?.step_number } : null;
  }
}
