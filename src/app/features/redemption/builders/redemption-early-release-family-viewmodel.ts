/*
 * Turns early-release families, their cases and their supporting documents into display models.
 * Control runs downwards from a family to its cases, then to the document groups and the single
 * documents, each level building the one below it. A case's `code` picks its labels, while its
 * numeric `id` drives the flags and the label of the event date. No result is kept between calls;
 * the current employee matters only for the upload addresses of the documents. Missing nested
 * lists become empty ones, except `products`, which stays undefined.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { FileHelper } from '@core/helpers/file-helper';
import type { CmsDocument } from '@core/models/cms';
import type { EarlyReleaseCase, EarlyReleaseFamily as FamilyRecord } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import type {
  AttestationDocument,
  EarlyReleaseDocGroup,
  EarlyReleaseDocument,
  EarlyReleaseFamily,
  EarlyReleaseItem,
  EarlyReleaseUploadInfo,
} from '../models/early-release-family';
import { buildDateOfEventLabel } from '../rules/case-rules';
import { OTHER_DOCUMENT_GROUP } from '../rules/constants';

type GroupRecord = NonNullable<EarlyReleaseCase['supportingDocuments']>[number];

/**
 * Matched against the numeric `id` of a case, as are the two constants below; the `code` of a case
 * is a string such as `FAMMARIAGEAUTRE`.
 */
const REDEMPTION_EARLY_RELEASE_MANDATORY_PAYMENTS_EXCLUDED_CODES = [201, 203, 204];
const REDEMPTION_EARLY_RELEASE_OVER_INDEBTEDNESS_CODE = 801;
const EXCEPTIONAL_MEASURE_CODE = 1201;
/** The "other reason" of each family: its documents all take one generic label. */
const REDEMPTION_OTHER_CASES = [
  'FAMRETRAITEAUTRE',
  'FAMRESIDENCEAUTRE',
  'FAMMARIAGEAUTRE',
  'FAMNAISSANCEAUTRE',
  'FAMDIVORCEAUTRE',
  'FAMENTREPRISEAUTRE',
];

/** The families and cases of early release, with the documents that each case asks for. */
const DOCUMENTS = 'component.early-release.documents';

@Injectable({ providedIn: 'root' })
export class RedemptionEarlyReleaseFamilyViewmodel {
  private readonly texts = inject(Texts);
  private readonly user = inject(UserProvider);

  buildRedemptionEarlyReleaseFamilies(families: readonly FamilyRecord[]): EarlyReleaseFamily[] {
    return families.map(({ id, code, featureCode, earlyReleases }) => ({
      id,
      label: this.labelOrCode('component.early-release.family', code),
      featureCode,
      redemptionEarlyReleaseItems: (earlyReleases ?? []).map((record) => this.buildEarlyReleaseItem(record)),
    }));
  }

  buildAttestationDocuments(documents: readonly CmsDocument[]): AttestationDocument[] {
    return documents.map(({ url, title, format }) => ({ uploadUrl: url, label: title, type: format }));
  }

  private buildEarlyReleaseItem(record: EarlyReleaseCase): EarlyReleaseItem {
    const { id, code, supportingDocuments } = record;
    // Whether the case is an "other reason" is decided here from its code and handed down, because
    // a document record alone does not tell to which case it belongs.
    const groups = (supportingDocuments ?? []).map((group) =>
      this.buildDocGroup(group, REDEMPTION_OTHER_CASES.includes(code)),
    );
    // The group with the id `OTHER_DOCUMENT_GROUP` is left out of `documents` and offered apart as
    // `otherDocument`, which is undefined when the case has no such group.
    return {
      id,
      code,
      label: this.labelOrCode('component.early-release.items', code),
      documents: groups.filter((group) => group.id !== OTHER_DOCUMENT_GROUP),
      otherDocument: groups.find((group) => group.id === OTHER_DOCUMENT_GROUP),
      hasDocumentToDownload: record.modelDownload,
      uploadInfo: this.buildUploadInfo(record),
      products: record.products?.map((product) => ({
        code:
          product.code === 'RSP'
            ? this.texts.get('component.redemption.eligible-savings.information.RSP')
            : product.code,
        delayInMonths: product.delayInMonth,
      })),
      hasMandatoryPaymentsExcluded: REDEMPTION_EARLY_RELEASE_MANDATORY_PAYMENTS_EXCLUDED_CODES.includes(id),
      isOverIndebtedness: id === REDEMPTION_EARLY_RELEASE_OVER_INDEBTEDNESS_CODE,
      provideDateOfEvent: record.provideDateOfEvent,
      eventDateLabel: buildDateOfEventLabel(id),
      providePersonalContribution: record.providePersonalContribution,
      hasNameChangeInputField: record.provideNameChange,
      minDate: record.minimumEventDate,
      // This is a function, unlike the flags beside it: a caller has to call it, since the
      // function itself is truthy for every case.
      isExceptionalMeasure: () => id === EXCEPTIONAL_MEASURE_CODE,
    };
  }

  private buildDocGroup(group: GroupRecord, isOtherReason: boolean): EarlyReleaseDocGroup {
    const documents = (group.documents ?? []).map((document) => this.buildDocument(document, isOtherReason));
    const or = this.texts.get('component.redemption.release-recap.or');
    // Documents labelled A and B with the separator " or " give "A or B"; a single document gives
    // its own label, and an empty group an empty string.
    return { id: group.id, documents, label: documents.map(({ label }) => label).join(or) };
  }

  private buildDocument(
    { id, code, _links }: NonNullable<GroupRecord['documents']>[number],
    isOtherReason: boolean,
  ): EarlyReleaseDocument {
    // The placeholders are literal text of the configured route, hence the plain quotes instead of
    // a template string. The employee id comes from a function, so it is required only if the
    // route contains its placeholder, and a `$` in it is not read as a replacement pattern.
    const path = AppEnvironment.config.apis.redemption.routes.earlyReleaseDocuments.url
      .replace('${employeeId}', () => this.user.requireEmployeeId())
      .replace('${earlyReleaseDocumentId}', String(id));
    // The long label is tried first, under `AUTRE_MANDATORY` for an "other reason" and under the
    // document's code otherwise. If that text is not found, the short `AUTRE` label stands in, so
    // a document with an unknown code still gets a generic name.
    return {
      id,
      label:
        this.texts.find(`${DOCUMENTS}.libelle-long.${isOtherReason ? 'AUTRE_MANDATORY' : code}`) ??
        this.texts.get(`${DOCUMENTS}.libelle-court.AUTRE`),
      uploadUrl: `/redemption/${path}`,
      isAutomaticallyValidatable: !!_links?.validationLink,
    };
  }

  private buildUploadInfo({
    filesMaxSize,
    maxSupportingDocuments,
    filesFormats,
  }: EarlyReleaseCase): EarlyReleaseUploadInfo {
    // The record counts in kilobytes: 5120 gives 5 for the label and 5,242,880 bytes for the size
    // in bytes. Nothing is rounded, so 1536 gives 1.5.
    const filesMaxSizeInMo = filesMaxSize / 1024;
    // One format may bring several extensions, so they are flattened into a single list that feeds
    // both the accepted types and the readable label, in the same order.
    const extensions = (filesFormats ?? []).flatMap(({ fileExtensions }) => fileExtensions);
    return {
      filesMaxSizeInMo,
      filesMaxSizeInBytes: filesMaxSize * 1024,
      maxSizeLabel: this.texts.get('component.redemption.early-release-upload.max-size', {
        maxSize: filesMaxSizeInMo,
      }),
      maxSupportingDocuments,
      maxFileNumberLabel: this.texts.get('component.redemption.early-release-upload.nb-max-documents', {
        nbMax: maxSupportingDocuments,
      }),
      filesFormats: extensions.map((extension) => FileHelper.getExtensionAccept(extension)),
      filesFormatsLabel: this.texts.get('component.redemption.early-release-upload.allowed-types', {
        allowedTypes: extensions.join(', '),
      }),
      nbMaxOtherFiles: maxSupportingDocuments,
    };
  }

  /**
   * Falls back to the raw code, so a family or case without a translation still shows something
   * that can be recognised.
   */
  private labelOrCode(prefix: string, code: string): string {
    return this.texts.find(`${prefix}.${code}`) ?? code;
  }
}
