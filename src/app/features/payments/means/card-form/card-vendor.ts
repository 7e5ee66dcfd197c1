/*
 * Brings the card vendor's script into the page and hands out its configured library. Endpoint and
 * key are checked first, then the script is added unless its global already exists, and the public
 * key is set before the library is returned. Each way to fail ends in a rejected promise, so a
 * caller has one place to handle it. The interfaces describe only the parts of the script that are
 * used.
 */
import { DOCUMENT, inject, Injectable } from '@angular/core';

export interface VendorTransaction {
  detailedStatus?: string | null;
  transactionDetails?: { cardDetails?: { expiryMonth: number; expiryYear: number } };
}

export interface VendorAnswer {
  clientAnswer: { orderStatus: string; transactions?: VendorTransaction[] };
}

export interface VendorError {
  errorCode: string;
  detailedErrorCode?: string;
  detailedErrorMessage?: string;
  children?: { errorCode: string }[];
}

/** What the app uses of the card vendor's script. */
export interface VendorLibrary {
  setFormConfig(config: {
    publicKey?: string;
    formToken?: string | null;
    language?: string;
  }): Promise<{ library: VendorLibrary }>;
  attachForm(container: string): Promise<{ library: VendorLibrary; result: { formId: string } }>;
  showForm(formId: string): Promise<unknown>;
  onFormReady(listener: () => void): void;
  /** The listener answers false to refuse the payment. */
  onSubmit(listener: (answer: VendorAnswer) => boolean): void;
  onError(listener: (error: VendorError) => void): void;
  removeForms?(): Promise<void>;
}

declare global {
  interface Window {
    /**
     * Optional, as it is undefined until the script has run.
     */
    Paynexa?: VendorLibrary;
  }
}

const ENDPOINT = /^https?:\/\/\S+$/;
/**
 * Two to eight digits, a colon, then the key: "12:publickey_ab" passes, "1:publickey_ab" does not,
 * and neither does an empty string for a missing key.
 */
const PUBLIC_KEY = /^\d{2,8}:(test)?publickey_\S+$/;

/** Loads the vendor's script once; after a failure the next call tries again. */
@Injectable({ providedIn: 'root' })
export class CardVendorLoader {
  private readonly document = inject(DOCUMENT);

  async load(endpoint: string, publicKey: string): Promise<VendorLibrary> {
    if (!ENDPOINT.test(endpoint)) throw new Error('The endpoint of the card vendor is no web address');
    if (!PUBLIC_KEY.test(publicKey)) throw new Error('The public key of the card vendor is malformed');
    if (!window.Paynexa) await this.addScript(`${endpoint}/form.js`);
    // A script can load without defining the global, for instance when the address answers with
    // something else.
    if (!window.Paynexa) throw new Error('The script of the card vendor defines no library');
    return (await window.Paynexa.setFormConfig({ publicKey })).library;
  }

  private addScript(src: string): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const script = Object.assign(this.document.createElement('script'), { src, onload: resolve });
      script.onerror = () => {
        // A failed element would never load again; the next call adds a fresh one.
        script.remove();
        reject(new Error('The script of the card vendor did not load'));
      };
      // Appending starts the download, so both handlers are set before it.
      this.document.head.append(script);
    });
  }
}
