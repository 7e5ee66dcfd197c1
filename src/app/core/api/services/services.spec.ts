/*
 * Checks which HTTP requests the API services build and how some of them read the answers, without
 * a network. Angular's testing backend holds a request until a test takes it out with expectOne,
 * and nothing goes out before a call is subscribed to. The table tests pair a call with the
 * request it must produce: sent turns the real request into the written form of a row, and
 * expectRequests compares the two. The later tests cover headers, file addresses, malformed
 * answers and paged history. They share the http controller and a fixed clock, both renewed before
 * each test.
 */
import { HttpErrorResponse, HttpHeaders, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import { ApiErrorHelper } from '../../helpers/api-error-helper';
import { ApiAuthTypeToken } from '../api-auth-type-token';
import { AdviceService } from './advice-service';
import { ContributionService } from './contribution-service';
import { DistributionService } from './distribution-service';
import { EmployeeService } from './employee-service';
import { FileService } from './file-service';
import { FundAlertService } from './fund-alert-service';
import { FundService } from './fund-service';
import { InvestmentService } from './investment-service';
import { MessageService } from './message-service';
import { ProfitSharingService } from './profit-sharing-service';
import { RedemptionService } from './redemption-service';
import { RetirementService } from './retirement-service';
import { SavingService } from './saving-service';
import { TransactionService } from './transaction-service';
import { TransferService } from './transfer-service';

/** A call, what it sends ("(key)": with the app's key in place of the token) and the body, if any. */
type Row = readonly [call: Observable<unknown>, request: string, body?: unknown];

/**
 * Cut off the front of an address by sent, so that the tables hold only what follows the root and
 * its slash. An address outside the root keeps its full form in the tables.
 */
const ROOT = AppEnvironment.config.apis.rootUrl;
/**
 * The cast to never lets this one object stand for a body of whatever type a service asks for. A
 * row that expects BODY back shows that the service passes the content on without adding, dropping
 * or renaming a field.
 */
const BODY = { sent: 'as it is' } as never;
/**
 * Used as a path segment in one row, and as map key and attachment type in another. Sharing the
 * constant keeps the input and the expected request in step.
 */
const FORM = 'RECEIVER_ACCOUNT_MANAGER_CONSOLIDATION_FORM';
/**
 * Starts with a slash and has no root. The rows expect "linked/to/1" after the root and its slash,
 * so a service that doubled the slash or ignored the link would fail.
 */
const LINK = { href: '/linked/to/1' };
/**
 * A full address, which must be called as it stands instead of being appended to the root.
 */
const FILE = 'https://files.example/1';

// Adding a service method means adding a row to the table of its area. Methods whose headers or
// answers matter need a test of their own, since a row compares neither.
describe('the services of the web API', () => {
  let http: HttpTestingController;

  // Runs before each test, so that services, pending requests and clock do not carry over from one
  // test to the next.
  beforeEach(() => {
    // The order matters: provideHttpClientTesting replaces the backend that provideHttpClient
    // registers. Listed first, it would be overridden and the requests would leave for real.
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    http = TestBed.inject(HttpTestingController);
    // Fixes "today" for the services that work out a default or earliest date. The text has no
    // offset, so it is read as local time and the local day is 5 March 2026 in any time zone.
    // Changing it changes the expected dates: 61 months earlier is 5 February 2021, written
    // 2021-02-05 in the savings table.
    vi.useFakeTimers({ now: new Date('2026-03-05T10:00:00') });
  });
  // The fake clock replaces global functions, so it must be taken down even when a test fails;
  // afterEach sees to that.
  afterEach(() => vi.useRealTimers());

  // Sends one call and describes what went out, in the shape of a row. A GET marked for the app's
  // key on the root plus "cms/v2/messages/currents" becomes "GET cms/v2/messages/currents (key)".
  // The expected text of the row is not read here, so it cannot influence the result.
  const sent = ([call]: Row): Row => {
    call.subscribe();
    // Accepts any request but insists on exactly one. It fails when the call sent nothing or sent
    // two, and it takes the request off the pending list, so the next row starts with an empty
    // list. The request is never answered, which is why the tables say nothing about responses.
    const { request } = http.expectOne(() => true);
    // The kind of credential is carried in the request context, so neither the address nor the
    // body would reveal a wrong choice. Writing it into the line makes such a mistake fail the
    // comparison.
    const key = request.context.get(ApiAuthTypeToken) === 'PUBLIC_KVO_API_KEY' ? ' (key)' : '';
    const line = `${request.method} ${request.urlWithParams.replace(`${ROOT}/`, '')}${key}`;
    // Angular uses null for a request without a body. Leaving the third element out, instead of
    // adding null, makes the result as long as a row that names no body. An empty object is a
    // body, so those rows have to spell out {}.
    if (request.body === null) return [call, line];
    if (!(request.body instanceof FormData)) return [call, line, request.body];
    // Opens a form into pairs of part name and file name, so a scan sent under "file" reads
    // [['file', 'scan.pdf']]. File contents are not compared. The cast holds because the forms in
    // the tables contain only files; a plain text part would have no name.
    return [call, line, Array.from(request.body, ([part, file]) => [part, (file as File).name])];
  };
  // Drops the call from both sides and compares the rest. Rows are sent one after the other, each
  // request being taken out before the next is made, so several rows may expect the same address.
  // A body that the row does not mention makes the lengths differ and fails the test. Comparing
  // whole tables at once shows all the differing rows in one failure.
  const expectRequests = (rows: readonly Row[]) => {
    expect(rows.map((row) => sent(row).slice(1))).toEqual(rows.map((row) => row.slice(1)));
  };

  // Identifiers move from arguments into the path, and the alert update shows the split: from {
  // id: 'a', threshold: 0.05 } the id goes into the address and only the threshold stays in the
  // body. Asking for an upload address is a POST with an empty object, its document type being a
  // query parameter.
  it('employee', () => {
    const service = TestBed.inject(EmployeeService);
    // Covers version 1 only. The birth information rows write their path in full because they go
    // to version 2, so changing this prefix leaves them alone.
    const me = 'employee/v1/employees/7';
    expectRequests([
      [service.getUserData('7'), `GET ${me}`],
      [service.getAuthorizations('7'), `GET ${me}/authorizations?includeNotAllowed=true`],
      [service.getProfileWarnings('7'), `GET ${me}/profileWarnings`],
      [service.deleteProfileData('7', 'KYC'), `DELETE ${me}/profileWarnings/KYC`],
      [service.updateEmployeeData('7', BODY), `PATCH ${me}`, BODY],
      [service.patchSecurePostalMail('7', BODY), `PATCH ${me}/securePostalMail`, BODY],
      [service.getCurrentBirthInformation('7'), 'GET employee/v2/employees/7/birthInformation/CURRENT'],
      [
        service.updateBirthInformation('7', BODY),
        'PUT employee/v2/employees/7/birthInformation/CURRENT',
        BODY,
      ],
      [service.getPartnerContracts('7'), `GET ${me}/partnerContracts/CURRENT`],
      [service.getPartnerContractDocuments('7'), `GET ${me}/partnerContractDocuments/CURRENT`],
      [service.getPartnerContractDocumentURL(FILE), `GET ${FILE}`],
      [service.getKycValues(), 'GET employee/v1/kycValues'],
      [service.getCurrentIdentityDocument('7'), `GET ${me}/identityDocuments/CURRENT`],
      [service.getPostFilesUrl('7', 'PASSPORT'), `POST ${me}/files?type=PASSPORT`, {}],
      [service.postAutomatedDocumentControls('7', BODY), `POST ${me}/automatedDocumentControls`, BODY],
      [service.postWealth('7', BODY), `POST ${me}/wealth`, BODY],
      [service.getBankDetails('7'), `GET ${me}/bankDetails/CURRENT`],
      [service.putBankDetails('7', BODY), `PUT ${me}/bankDetails/CURRENT`, BODY],
      [service.putAddressesDetails('7', BODY), `PUT ${me}/addresses/CURRENT`, BODY],
      [service.getCurrentTaxAddress('7'), `GET ${me}/taxAddresses/CURRENT`],
      [service.putTaxAddress('7', BODY), `PUT ${me}/taxAddresses/CURRENT`, BODY],
      [service.getPreferences('7'), `GET ${me}/preferences`],
      [service.updateEmployeePreferences('7', BODY), `PATCH ${me}/preferences`, BODY],
      [service.postSsoConsentEmployeePreference('7', BODY), `POST ${me}/ssoConsentPreferences`, BODY],
      [service.deleteEmail('7', 'RESCUE'), `DELETE ${me}/emails/RESCUE`],
      [service.getCompaniesCurrent('7'), `GET ${me}/companies/CURRENT`],
      [service.getRoboAdvisorAlerts('7'), `GET ${me}/setting/roboAdvisorAlerts`],
      [service.createRoboAdvisorAlerts('7', BODY), `POST ${me}/setting/roboAdvisorAlerts`, BODY],
      [
        service.updateRoboAdvisorAlerts('7', { id: 'a', threshold: 0.05 }),
        `PATCH ${me}/setting/roboAdvisorAlerts/a`,
        { threshold: 0.05 },
      ],
      [service.deleteRoboAdvisorAlerts('7', 'a'), `DELETE ${me}/setting/roboAdvisorAlerts/a`],
    ]);
  });

  // Several feature codes are joined with commas in one parameter. Without any, featureCode is
  // still sent with an empty value, while the missing organization number is left out. A blank in
  // the charity link becomes %20. The terms of service use the key with or without an employee:
  // '7' gives the employee's path, and an empty id gives the general one.
  it('CMS', () => {
    const service = TestBed.inject(ContributionService);
    const me = 'cms/v2/employees/7';
    expectRequests([
      [service.getNews('7', 'Accueil'), `GET ${me}/news?featureCode=Accueil`],
      [
        service.getMessages('7', 'o1', 'EP', 'EP_CO'),
        `GET ${me}/messages?featureCode=EP,EP_CO&profitSharingOrganizationNumber=o1`,
      ],
      [service.getMessages('7'), `GET ${me}/messages?featureCode=`],
      [service.getCurrentMessages(), 'GET cms/v2/messages/currents (key)'],
      // Right after a call with the key: a link is called with the credential of its own route.
      [service.getCharity('7', '/cms/the charity'), `GET cms/the%20charity`],
      [service.getEarlyReleases('7'), `GET ${me}/earlyReleases`],
      [service.getEarlyReleasesCurrentReason('7', 'R'), `GET ${me}/earlyReleases/CURRENT/reasons/R`],
      [service.getDocumentations('7'), `GET ${me}/documentations`],
      [service.getFaq('7'), `GET ${me}/faq`],
      [service.getContacts('7'), `GET ${me}/contacts`],
      [service.getLegalNotices('MOBILE'), 'GET cms/v2/legalNotices?application=MOBILE (key)'],
      [service.getTOS('MOBILE', '7'), `GET ${me}/termsOfServices?application=MOBILE (key)`],
      [service.getTOS('MOBILE', ''), 'GET cms/v2/termsOfServices?application=MOBILE (key)'],
      [service.getTosByUrl('/cms/tos/1'), 'GET cms/tos/1?application=MOBILE (key)'],
      [
        service.getAppConfig('iOS', '5.12.0'),
        'GET cms/v2/applicationConfigurations/current?os=iOS&version=5.12.0 (key)',
      ],
      [service.getCurrentRetirementGuides('7'), `GET ${me}/retirementGuides/CURRENT`],
      [service.retrieveSecurityRules(), 'GET cms/v2/securityRules/CURRENT (key)'],
      [service.retrieveGeneralDataProtectionRegulation(), 'GET cms/v2/generalDataProtectionRegulation (key)'],
    ]);
  });

  // A file id is encoded as Base64 over its UTF-8 bytes before it enters the path. For 'a?é' the
  // bytes are 61 3F C3 A9, which give "YT/DqQ=="; the slash and the padding are kept as they are.
  // 'f' gives "Zg==". A message keeps only the id of its attachment, as attachmentId, and loses
  // the file name. One file travels in the part "file", several in repeated parts "files".
  it('letters and files', () => {
    const service = TestBed.inject(MessageService);
    const files = TestBed.inject(FileService);
    const me = 'message/v1/employees/7';
    // The names are what the form rows compare, so they must differ for the order of the two files
    // to be visible.
    const scan = new File(['x'], 'scan.pdf');
    const photo = new File(['y'], 'photo.jpg');
    expectRequests([
      [service.getRequests('7'), `GET ${me}/requests`],
      [service.postRequests('7', BODY), `POST ${me}/requests`, BODY],
      [service.patchRequest('7', 'r', 'CLOSED'), `PATCH ${me}/requests/r`, { status: 'CLOSED' }],
      [service.patchRequestReadableStatus('7', 'r', false), `PATCH ${me}/requests/r`, { isRead: false }],
      [service.getRequestThemes('7'), `GET ${me}/requestThemes`],
      [service.getRequestMessages('7', 'r'), `GET ${me}/requests/r/messages`],
      [
        service.postRequestMessages('7', 'r', { text: 'Hi', attachment: { id: 'f', filename: 'scan.pdf' } }),
        `POST ${me}/requests/r/messages`,
        { text: 'Hi', attachmentId: 'f' },
      ],
      [service.deleteRequestMessage('7', 'r', 'm'), `DELETE ${me}/requests/r/messages/m`],
      [service.postFile('7'), `POST ${me}/files`, {}],
      [service.getFileURL('7', 'a?é'), `GET ${me}/files/YT/DqQ==`],
      [service.deleteFile('7', 'f'), `DELETE ${me}/files/Zg==`],
      [files.postFile(FILE, scan), `POST ${FILE}`, [['file', 'scan.pdf']]],
      [
        files.postFiles(FILE, [scan, photo]),
        `POST ${FILE}`,
        [
          ['files', 'scan.pdf'],
          ['files', 'photo.jpg'],
        ],
      ],
      [files.postHateoas('/upload/here now'), 'POST upload/here now', {}],
    ]);
  });

  // A start of 2012-01-01 for movements is raised to the earliest date allowed, 2021-02-05,
  // whereas 2025-01-01 for the evolution lies inside the limit and is kept. The flag
  // gainsOrLosses=false is sent and not treated as absent. The archived savings and their file
  // share one address; the accept header, checked in the test of headers, tells them apart.
  it('savings, funds and alerts', () => {
    const saving = TestBed.inject(SavingService);
    const fund = TestBed.inject(FundService);
    const alert = TestBed.inject(FundAlertService);
    const me = 'saving/v1/employees/7';
    // The alert options are a sibling of this path and not below it, so their row is written out
    // in full.
    const alerts = 'alert/v1/employees/7/fundAlerts';
    expectRequests([
      [saving.getSaving('7', false), `GET ${me}/savings?gainsOrLosses=false`],
      [saving.getSavingWithoutGainOrLoss('7'), `GET ${me}/savings`],
      [saving.getProducts('7'), `GET ${me}/products?includeGainsOrLosses=true&includeExternalAccounts=false`],
      [
        saving.getInvestments('7'),
        'GET saving/v2/employees/7/investments?includeExternalAccounts=false&pageSize=1000&pageNumber=1',
      ],
      [saving.getArchivesSavings('7', '2025-12-31'), `GET ${me}/archives/2025-12-31/savings`],
      [saving.getArchivesSavingsFileUrl('7', '2025-12-31'), `GET ${me}/archives/2025-12-31/savings`],
      [saving.getBcaDetail('7'), `GET ${me}/bcaDetails`],
      // The history reaches back 61 months.
      [saving.getSavingEvolution('7'), `GET ${me}/assetsEvolution?fromDate=2021-02-05`],
      [
        saving.getSavingEvolution('7', '2025-01-01', '2025-02-01', 'PEE'),
        `GET ${me}/assetsEvolution?fromDate=2025-01-01&toDate=2025-02-01&productCode=PEE`,
      ],
      [saving.getMovements('7', '2012-01-01'), `GET ${me}/movements?fromDate=2021-02-05`],
      [saving.getFundSynthesis('7'), `GET ${me}/availableProducts`],
      [saving.getAggregatedSavings('7'), `GET ${me}/aggregatedSavings?gainsOrLosses=true`],
      [saving.getCurrentAdvanceInformationDocumentUrl('7'), `GET ${me}/advanceInformationDocuments/CURRENT`],
      [saving.getDirectedSchemes('7'), `GET ${me}/directedSchemes`],
      [saving.updateDirectedScheme('7', 's', BODY), `PATCH ${me}/directedSchemes/s`, BODY],
      [fund.getFund(3101, 'DOCUMENTATION', 'X'), 'GET fund/v1/funds/3101?embedded=DOCUMENTATION,X'],
      [
        fund.getFundHistoryCsv(3101, '2025-01-01'),
        'GET fund/v1/funds/3101/unitValuesHistory?fromDate=2025-01-01',
      ],
      [alert.getFundAlerts('7'), `GET ${alerts}`],
      [alert.getFundAlertOptions('7'), 'GET alert/v1/employees/7/fundAlertOptions'],
      [alert.postFundAlert('7', BODY), `POST ${alerts}`, BODY],
      [alert.putFundAlert('7', 3, BODY), `PUT ${alerts}/3`, BODY],
      [alert.deleteFundAlert('7', 3), `DELETE ${alerts}/3`],
    ]);
  });

  // Zero is a value and null is not: amount=0 and pageNumber=0 are sent, while a null end or start
  // date leaves its parameter out. An empty list of statuses still gives "status=", and two
  // statuses are joined with a comma. For a consolidation demand, each map entry becomes an
  // object, so [FORM, 'f1'] turns into { type: FORM, fileId: 'f1' }.
  it('operations and transfers', () => {
    const operation = TestBed.inject(TransactionService);
    const transfer = TestBed.inject(TransferService);
    const me = 'transaction/v1/employees/7';
    const my = 'transfer/v1/employees/7';
    expectRequests([
      [operation.getGatewayTime('7'), `GET ${me}/gatewaysTime`],
      [
        operation.getPaymentMethods('7', 0, 'REDEMPTION_REQUEST'),
        'GET transaction/v2/employees/7/paymentMethods?amount=0&nature=REDEMPTION_REQUEST',
      ],
      [operation.getPaymentMethodsHateoas(LINK), 'GET linked/to/1'],
      [
        operation.getTransactions('7', '2025-01-01', null),
        `GET ${me}/transactions?fromDate=2025-01-01&status=`,
      ],
      [operation.getInvestmentDemand(LINK), 'GET linked/to/1'],
      [operation.getPaymentDemand(LINK), 'GET linked/to/1'],
      [operation.getRedemptionDemand(LINK), 'GET linked/to/1'],
      [operation.getFundDividend(LINK), 'GET linked/to/1'],
      [operation.getUnitsAdjustment(LINK), 'GET linked/to/1'],
      [operation.getBcaIncome(LINK), 'GET linked/to/1'],
      [
        operation.getDocuments('7', { startDate: null, pageNumber: 0, pageSize: 5 }),
        'GET transaction/v2/employees/7/documents?pageNumber=0&pageSize=5',
      ],
      [
        operation.getTransactionTypeContacts('TRANSFER', 1204, 'BRV'),
        'GET transaction/v1/transactionTypeContacts?transactionType=TRANSFER&companyNumber=1204&managerCompanyCode=BRV',
      ],
      [operation.getTaxInformationDocuments('7'), `GET ${me}/taxInformationDocuments`],
      [operation.getShareholdingContribution('7'), `GET ${me}/shareholdingContributions/CURRENT`],
      [operation.getShareholdingOperation('7'), `GET ${me}/shareholdingOperations/CURRENT`],
      [transfer.getTransferableProducts('7', 'BOTH'), `GET ${my}/transferableProducts?type=BOTH`],
      [
        transfer.getTransfersV2('7', 'SAVED', 'IN_PROGRESS'),
        'GET transfer/v2/employees/7/transfers?status=SAVED,IN_PROGRESS',
      ],
      [transfer.getTransfer(LINK), 'GET linked/to/1'],
      [transfer.postTransfer('7', BODY), `POST ${my}/transfers`, BODY],
      [transfer.deleteTransfer('7', 't'), `DELETE ${my}/transfers/t`],
      [transfer.postTransferEventSimulation('7', BODY), `POST ${my}/transferEventSimulations`, BODY],
      [transfer.getConsolidations('7'), `GET ${my}/consolidations`],
      [
        transfer.getConsolidationFilesUploadUrl('7', FORM),
        `POST ${my}/consolidationDocuments/${FORM}/files`,
        {},
      ],
      [
        transfer.postConsolidationDemand('7', 'c', 'DEFAULT', new Map([[FORM, 'f1']]), 'KVO'),
        `POST ${my}/consolidations/c/demands`,
        {
          attachmentDocuments: [{ type: FORM, fileId: 'f1' }],
          documentContext: 'DEFAULT',
          receiverAccountManagerCompanyCode: 'KVO',
        },
      ],
      [transfer.getRelockableIssuingInvestmentOptions('7'), `GET ${my}/relockableIssuingInvestmentOptions`],
      [
        transfer.getRelockableReceivingInvestmentOptions('7', 'o'),
        `GET ${my}/relockableIssuingInvestmentOptions/o/relockableReceivingInvestmentOptions`,
      ],
      [transfer.getRelockingInvestments('7'), `GET ${my}/relockingInvestments`],
      [transfer.getRelockingInvestment(LINK), 'GET linked/to/1'],
      [transfer.postRelockingInvestment('7', BODY), `POST ${my}/relockingInvestments`, BODY],
      [transfer.deleteRelockingInvestment('7', 'i'), `DELETE ${my}/relockingInvestments/i`],
    ]);
  });

  // The order of arguments differs between neighbours: the PUT of a withdrawal demand takes the
  // body before the id, the PATCH takes the id first. The simulations called without a body send
  // {}, as do the retraction and the request for an upload address.
  it('payments', () => {
    const service = TestBed.inject(InvestmentService);
    const me = 'investment/v1/employees/7';
    // Shared by the list, the creation and the three calls on one demand, which add "/d".
    const demands = `${me}/withdrawalInvestmentDemands`;
    const simulations = `${me}/globalVoluntaryInvestmentEmployerContributionSimulations`;
    expectRequests([
      [service.getVoluntaryProductInvestmentOptions('7'), `GET ${me}/voluntaryProductInvestmentOptions`],
      [service.getWithdrawalInvestmentDemands('7'), `GET ${demands}`],
      [service.postWithdrawalInvestmentDemands('7', BODY), `POST ${demands}`, BODY],
      [service.putWithdrawalInvestmentDemands('7', BODY, 'd'), `PUT ${demands}/d`, BODY],
      [service.patchWithdrawalInvestmentDemands('7', 'd', BODY), `PATCH ${demands}/d`, BODY],
      [service.deleteInvestmentDemand('7', 'd'), `DELETE ${demands}/d`],
      [service.postBankCardInvestmentDemand('7', BODY), `POST ${me}/bankCardInvestmentDemand`, BODY],
      [service.getSavedBankCards('7'), `GET ${me}/savedBankCards`],
      [service.deleteSavedBankCard('7', 'c'), `DELETE ${me}/savedBankCard/c`],
      [service.getMandates('7'), `GET ${me}/mandates?includeUnusableForInvestment=true`],
      [service.postMandates('7', BODY), `POST ${me}/mandates`, BODY],
      [service.putMandates('7', 'm', BODY), `PUT ${me}/mandates/m`, BODY],
      [service.deleteMandate('7', 'm'), `DELETE ${me}/mandates/m`],
      [service.postEmployerContribution('7', BODY), `POST ${me}/employerContributionSimulations`, BODY],
      [service.postGlobalMatchingEmployerContributionSimulations('7'), `POST ${simulations}`, {}],
      [service.postPaymentsRegulatoryControls('7', BODY), `POST ${me}/paymentRegulatoryControls`, BODY],
      [service.getPaymentOriginFilesUploadUrl('7'), `POST ${me}/files/paymentOrigin`, {}],
      [service.postInvestmentDemand('7', 'd'), `POST ${me}/investmentDemands/d/retractions`, {}],
    ]);
  });

  // Here a false personal contribution is dropped, so (201, null, false) leaves only
  // earlyReleaseId=201, while an amount of 100 is sent. Option ids are repeated as separate
  // parameters, investmentOptionId=11&investmentOptionId=12, unlike the comma lists of the other
  // tables. An attachment link that starts with a slash is resolved on the root.
  it('profit sharing and redemption', () => {
    const bonus = TestBed.inject(ProfitSharingService);
    const redemption = TestBed.inject(RedemptionService);
    const me = 'profitsharing/v1/employees/7';
    const my = 'redemption/v1/employees/7';
    // Version 2, whereas the redemption demands below my are version 1; only their simulation of
    // events is on version 2 as well.
    const redeemable = 'redemption/v2/employees/7/redeemableSavings';
    expectRequests([
      [bonus.getProfitSharing('7'), `GET ${me}/profitSharings`],
      [bonus.getProfitSharingReply('7', true), `GET ${me}/profitSharingReplies?latestValid=true`],
      [bonus.postProfitSharingReply('7', 'p', BODY), `POST ${me}/profitSharings/p/replies`, BODY],
      [bonus.getProfitSharingOptions('7'), `GET ${me}/profitSharingOptions`],
      [bonus.getProfitSharingOption('7', 'p'), `GET ${me}/profitSharingOptions/p`],
      [bonus.getProfitSharingDefaultInvestments('7', 'p'), `GET ${me}/profitSharings/p/defaultInvestments`],
      [bonus.getProfitSharingDefaultInvestmentsHateoas(LINK), 'GET linked/to/1'],
      [bonus.getProfitSharingTimeline(LINK), 'GET linked/to/1'],
      [
        bonus.getTaxRateSimulation('SINGLE', 1.5, 30000),
        'GET profitsharing/v1/simulation/marginalTaxRate?familyStatus=SINGLE&numberOfTaxShares=1.5&taxRevenue=30000',
      ],
      [
        bonus.postGlobalMatchingContributionSimulations('7', 'p', BODY),
        `POST ${me}/profitSharings/p/globalMatchingContributionSimulations`,
        BODY,
      ],
      [
        bonus.postMatchingContributionSimulations('7', 'p', BODY),
        `POST ${me}/profitSharings/p/matchingContributionSimulations`,
        BODY,
      ],
      [bonus.deleteProfitSharingOrders('7', 'p'), `DELETE ${me}/profitSharings/p/orders`],
      [redemption.getRedeemableSavings('7', 201, null, false), `GET ${redeemable}?earlyReleaseId=201`],
      [
        redemption.getRedeemableSavings('7', null, '2025-06-01', 100, 'BRV'),
        `GET ${redeemable}?eventDate=2025-06-01&personalContribution=100&accountManagerCompanyCode=BRV`,
      ],
      [redemption.getEarlyReleaseFamilies('7'), `GET ${my}/earlyReleaseFamilies`],
      [redemption.getCurrentRedemptionDemand('7'), `GET ${my}/redemptionDemands/CURRENT`],
      [redemption.postRedemptionDemand('7', BODY), `POST ${my}/redemptionDemands`, BODY],
      [redemption.patchRedemptionDemand('7', 'd', BODY), `PATCH ${my}/redemptionDemands/d`, BODY],
      [redemption.delete('7', 'd'), `DELETE ${my}/redemptionDemands/d`],
      [redemption.getRedemptionTimeLine('7', 'd'), `GET ${my}/redemptionDemands/d/events`],
      [
        redemption.postRedemptionTimelineSimulation('7', BODY),
        'POST redemption/v2/employees/7/redemptionDemandEventsSimulations',
        BODY,
      ],
      [
        redemption.deleteInvestmentOptionFloorValues('7', 'd', ['11', '12']),
        `DELETE ${my}/redemptionDemands/d/investmentOptionFloorValues?investmentOptionId=11&investmentOptionId=12`,
      ],
      [redemption.validateDocument('7', 12, BODY), `POST ${my}/earlyReleaseDocuments/12/validations`, BODY],
      [redemption.getDownloadAttachmentURL('/files/1'), 'GET files/1'],
    ]);
  });

  // Single values are wrapped before they are sent: false becomes { hasSubscribedToNotifications:
  // false } and the advice id 'a' becomes { adviceId: 'a' }. The PATCH of an agreement document
  // has no body at all, so its row ends after the address. The investor questions use the app's
  // key, but the account managers do not, although neither call names an employee.
  it('retirement, advice and distribution', () => {
    const retirement = TestBed.inject(RetirementService);
    const advice = TestBed.inject(AdviceService);
    const other = TestBed.inject(DistributionService);
    const me = 'advice/v1/employees/7';
    const my = 'distribution/v1/employees/7';
    // The project is read and written on version 2, while its follow-up is on version 1 and
    // therefore spelled out.
    const project = 'retirement/v2/employees/7/projects/CURRENT';
    expectRequests([
      [retirement.getCurrentProject('7'), `GET ${project}`],
      [retirement.putCurrentProject('7', BODY), `PUT ${project}`, BODY],
      [
        retirement.putActionPlanNotifications('7', false),
        `PUT ${project}/ACTION_PLAN_NOTIFICATION`,
        { hasSubscribedToNotifications: false },
      ],
      [retirement.getCurrentProjectFollowUp('7'), 'GET retirement/v1/employees/7/projects/CURRENT/followUps'],
      [retirement.postSimulations('7', BODY), 'POST retirement/v1/employees/7/pensionSimulations', BODY],
      [
        retirement.postActionPlanSimulations('7', BODY),
        'POST retirement/v2/employees/7/actionPlanSimulations',
        BODY,
      ],
      [
        retirement.postGoalCapitalSimulations('7', BODY),
        'POST retirement/v1/employees/7/goalCapitalSimulations',
        BODY,
      ],
      [retirement.getDemands('7'), 'GET retirement/v1/employees/7/retirementDemands'],
      [retirement.postDemand('7', BODY), 'POST retirement/v1/employees/7/retirementDemands', BODY],
      [retirement.getLifeAnnuityProducts('7'), 'GET retirement/v1/employees/7/lifeAnnuityProducts'],
      [advice.getQuestions(), 'GET advice/v1/explicitInvestorProfileQuestions (key)'],
      [advice.getInvestorProfile('7'), `GET ${me}/explicitInvestorProfiles/CURRENT`],
      [advice.postExplicitInvestorProfile('7', BODY), `POST ${me}/explicitInvestorProfiles`, BODY],
      [advice.patchExplicitInvestorProfile('7', BODY), `PATCH ${me}/explicitInvestorProfiles/CURRENT`, BODY],
      [
        advice.postExplicitInvestorProfileComputations('7', 'p'),
        `POST ${me}/explicitInvestorProfileComputations`,
        { explicitInvestorProfileId: 'p' },
      ],
      [advice.getAdvisableProducts('7', 'PROFIT_SHARING'), `GET ${me}/advisableProducts?type=PROFIT_SHARING`],
      [advice.getAdvice('7', 'a'), `GET ${me}/advices/a`],
      [advice.postAdvice('7', BODY), `POST ${me}/advices`, BODY],
      [advice.patchAdvice('7', 'a', BODY), `PATCH ${me}/advices/a`, BODY],
      [advice.acceptArbitrationAdvice('7', 'a'), `POST ${me}/portfolioAdvisedOrders`, { adviceId: 'a' }],
      [
        advice.postProfitSharingAdvisedOrders('7', 'a'),
        `POST ${me}/profitSharingAdvisedOrders`,
        { adviceId: 'a' },
      ],
      [advice.createProject('7', BODY), `POST ${me}/projects`, BODY],
      [advice.getProjects('7'), `GET ${me}/projects?status=AVAILABLE`],
      [
        advice.postAdviceIframes('7', 'p', 'j'),
        `POST ${me}/adviceIframes`,
        { profileId: 'p', projectId: 'j' },
      ],
      [advice.patchAdviceIframes('7', 'f', 'DONE'), `PATCH ${me}/adviceIframes/f`, { status: 'DONE' }],
      [
        advice.postAgreementDocumentForAdvices('7', ['a', 'b']),
        `POST ${me}/agreementDocuments`,
        { adviceIds: ['a', 'b'] },
      ],
      [advice.patchAgreementDocument('7', 'd'), `PATCH ${me}/agreementDocuments/d`],
      [other.getAdditionalProducts('7'), `GET ${my}/additionalProducts`],
      [other.getAdditionalProduct('7', 'p'), `GET ${my}/additionalProducts/p`],
      [other.putAdditionalProduct('7', 'p', BODY), `PUT ${my}/additionalProducts/p`, BODY],
      [other.getAggregators('7'), `GET ${my}/aggregators`],
      [other.postAggregatorsTokens('7', 'g', BODY), `POST ${my}/aggregators/g/tokens`, BODY],
      [other.getAggregatedAccounts('7'), `GET ${my}/aggregatedAccounts`],
      [other.deleteAggregatedAccount('7', 'c'), `DELETE ${my}/aggregatedAccounts/c`],
      [other.getAggregatedAccountsAlerts('7'), `GET ${my}/aggregatedAccountsAlerts`],
      [other.getAccountManagers(), 'GET distribution/v1/accountManagers'],
      [other.getAppointmentSchedulings('7'), `GET ${my}/appointmentSchedulings`],
    ]);
  });

  // Covers what the tables cannot show, since sent leaves headers out of its line. Both directions
  // matter: a header must be there when its value is given, and must be absent when it is not.
  it('sends the headers that only some calls need', () => {
    const employee = TestBed.inject(EmployeeService);
    // getAll returns a list, or null when the header is missing. Comparing with a list of one
    // value also catches a header that was added twice.
    const headersOf = (call: Observable<unknown>, name: string) => {
      call.subscribe();
      return http.expectOne(() => true).request.headers.getAll(name);
    };
    const proof = new HttpHeaders({ 'Strong-Authentication': 'proof' });

    expect(headersOf(employee.putBankDetails('7', BODY, proof), 'Strong-Authentication')).toEqual(['proof']);
    expect(headersOf(employee.putAddressesDetails('7', BODY, proof), 'Strong-Authentication')).toEqual([
      'proof',
    ]);
    expect(headersOf(employee.updateBirthInformation('7', BODY, 'c'), 'X-Body-Certification')).toEqual(['c']);
    // Without a certification the header must be missing altogether, not present with an empty or
    // "undefined" value.
    expect(headersOf(employee.updateBirthInformation('7', BODY), 'X-Body-Certification')).toBeNull();
    // An empty list of files still sends a request, which is enough to look at its headers.
    const files = TestBed.inject(FileService).postFiles(FILE, []);
    expect(headersOf(files, 'X-REQUEST-TYPE')).toEqual(['API_UPLOAD']);
    const statement = TestBed.inject(SavingService).getArchivesSavingsFileUrl('7', '2025-12-31');
    expect(headersOf(statement, 'accept')).toEqual(['application/pdf']);
    expect(headersOf(TestBed.inject(FundService).getFundHistoryCsv(1), 'accept')).toEqual(['text/csv']);
  });

  // A file address arrives in the Location header of an otherwise empty answer. A refusal must
  // reach the subscriber as an error from which the code can still be read.
  it('gives the address of a file, or the reason why there is none', () => {
    const heard: unknown[] = [];
    // Subscribes and hands back the pending request, so that the caller chooses the answer.
    // Addresses and error codes go into the same list, which therefore also records their order.
    const hear = (address: Observable<string | null>) => {
      address.subscribe({
        next: (url) => heard.push(url),
        error: (failure: HttpErrorResponse) => heard.push(ApiErrorHelper.getFirstErrorCode(failure)),
      });
      return http.expectOne(() => true);
    };
    const step = TestBed.inject(SavingService).getArchivesSavingsFileUrl('7', '2012-01-01');
    const upload = TestBed.inject(EmployeeService).getPostFilesUrl('7', 'PASSPORT');
    for (const call of [step, upload]) {
      // Each use of hear subscribes again and so sends a new request. The same call can thus be
      // answered once with an address and once with a refusal.
      hear(call).flush('', { headers: { Location: FILE } });
      hear(call).flush({ errors: [{ code: 'INVALID_DATE' }] }, { status: 400, statusText: 'Refused' });
    }
    // Two results for each of the two calls, in the order of the loop: the address, then the code
    // from the body of the 400 answer.
    expect(heard).toEqual([FILE, 'INVALID_DATE', FILE, 'INVALID_DATE']);
  });

  // All these answers arrive with status 200, so a failure comes from the check of the body and
  // not from HTTP. An empty list counts as read, because items is there; an object without items,
  // an empty record and null are turned into errors. This spares subscribers a value without its
  // content.
  it.each([
    ['a list', { items: [] }, 'read'],
    ['a list', {}, 'failed'],
    ['a list', null, 'failed'],
    ['a record', { type: 'IBAN' }, 'read'],
    ['a record', {}, 'failed'],
    ['a record', null, 'failed'],
  ])('%s answered with %j has %s', (kind, answer, expected) => {
    // Holds one word per outcome, so the final comparison also fails if a call both delivers and
    // fails.
    const heard: string[] = [];
    const call: Observable<unknown> =
      kind === 'a list'
        ? TestBed.inject(TransferService).getRelockingInvestments('7')
        : TestBed.inject(EmployeeService).getBankDetails('7');
    call.subscribe({ next: () => heard.push('read'), error: () => heard.push('failed') });
    http.expectOne(() => true).flush(answer);
    expect(heard).toEqual([expected]);
  });

  // The history comes in numbered pages starting at 0, which the service gathers into a single
  // list.
  describe('the history of a fund', () => {
    const value = (date: string) => ({ date, amount: { value: 1 } });
    // Plays the server: it subscribes once, then answers page 0, page 1 and so on. The exact
    // address in expectOne proves that the next page is requested only with the right number. The
    // list it returns stays attached to the subscription, so results that arrive after read has
    // returned still show up in it.
    const read = (pages: readonly { content: unknown[]; last: boolean; totalPages: number }[]) => {
      const heard: unknown[] = [];
      TestBed.inject(FundService)
        .getFundHistory(3101)
        .subscribe({ next: (values) => heard.push(values), error: () => heard.push('failed') });
      pages.forEach((page, i) => {
        const call = http.expectOne(`${ROOT}/fund/v1/funds/3101/unitValuesHistory?page=${i}`);
        call.flush(page);
      });
      return heard;
    };

    // Only the third page has last set to true. The outer list has one element, so the three
    // values must come out in page order in a single emission, not one per page.
    it('is read page after page', () => {
      const pages = ['2024-01-01', '2024-01-02', '2024-01-03'].map((date, i) => ({
        content: [value(date)],
        last: i === 2,
        totalPages: 3,
      }));
      expect(read(pages)).toEqual([[value('2024-01-01'), value('2024-01-02'), value('2024-01-03')]]);
    });

    // An empty page ends the reading even though last is false. In the second case page 0 has a
    // value and last: false, so page 1 is requested despite totalPages being 1; it is empty, and
    // the result is the one value already read.
    it('ends when there is none, and when nothing comes past the last page', () => {
      expect(read([{ content: [], last: false, totalPages: 0 }])).toEqual([[]]);
      expect(
        read([
          { content: [value('2024-01-01')], last: false, totalPages: 1 },
          { content: [], last: false, totalPages: 1 },
        ]),
      ).toEqual([[value('2024-01-01')]]);
      // Fails if a request is still pending, so it proves that neither case went on to ask for a
      // further page.
      http.verify();
    });

    // Page 0 succeeds and announces more, so page 1 is pending when read returns. Its 500 answer
    // makes the whole history fail: the value already read is not delivered, and "failed" is the
    // only entry.
    it('fails with the page that fails', () => {
      const heard = read([{ content: [value('2024-01-01')], last: false, totalPages: 2 }]);
      http.expectOne(() => true).flush(null, { status: 500, statusText: 'Error' });
      expect(heard).toEqual(['failed']);
    });
  });
});
