/*
 * Turns identity documents into upload options: a label for the document and the settings for
 * uploading its sides. The document's label is translated here, while the labels of the sides stay
 * translation keys, most of them built from the document type.
 */
import { inject, Injectable } from '@angular/core';
import type { IdentityDocument } from '@core/models/reference-data';
import { Texts } from '@design-system/formatters/texts';
import { type IdentityDocumentOption, SettingKind } from '../models/setting';

const UPLOAD = 'component.kyc.upload-supporting-documents';

/**
 * Keyed by plain strings, so that a type unknown to the app can be looked up too and simply finds
 * no key.
 */
const LABELS = new Map<string, string>([
  [SettingKind.NATIONAL_IDENTITY_CARD, 'component.kyc.identity-verification.national-identity-card'],
  [SettingKind.PASSPORT, 'component.kyc.identity-verification.passport'],
  [SettingKind.RESIDENCE_PERMIT, 'component.kyc.identity-verification.residence-permit'],
]);

@Injectable({ providedIn: 'root' })
export class KycFactory {
  private readonly texts = inject(Texts);

  buildIdentityDocuments(items?: readonly IdentityDocument[] | null): IdentityDocumentOption[] {
    // A missing list gives no options. Two files let the sides be uploaded separately, a single
    // file does not.
    return (items ?? []).map(({ type, defaultNumberOfFiles }) => {
      const labelKey = LABELS.get(type);
      return {
        type,
        defaultNumberOfFiles,
        label: labelKey ? this.texts.get(labelKey) : '',
        uploadOptions: {
          allowRectoVersoUploadSeparately: defaultNumberOfFiles > 1,
          rectoLabel: `${UPLOAD}.${type}.recto-label`,
          versoLabel: `${UPLOAD}.${type}.verso-label`,
          rectoVersoLabel: `${UPLOAD}.${type}.recto-verso-label`,
          mobileRectoLabel: `${UPLOAD}.add-recto`,
          mobileRectoVersoLabel: `${UPLOAD}.add-recto-verso`,
        },
      };
    });
  }
}
