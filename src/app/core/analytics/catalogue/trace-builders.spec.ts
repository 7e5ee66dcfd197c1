import type { Trace } from '../trace';
import { AggregatorTraceBuilder, AggregatorTraceCode, AggregatorTraceView } from './aggregator-traces';
import { DashboardTraceBuilder, DashboardTraceCode } from './dashboard-traces';
import { DirectedSchemeTraceBuilder, DirectedSchemeTraceCode } from './directed-scheme-traces';
import { EmployerContributionTraceBuilder } from './employer-contribution-traces';
import { FundSheet, FundSheetTraceBuilder } from './fund-sheet-traces';
import { FundSheetOrigin } from './fund-traces';
import { InvestmentTraceBuilder, InvestmentTraceCode } from './investment-traces';
import { MenuTraceBuilder } from './menu-traces';
import { BoTraceBuilder, createBoChoiceData, DonationType } from './profit-sharing-traces';
import { createRedemptionEndingData, createRedemptionReleaseData } from './redemption-traces';
import { SavingDetailMobileTraceBuilder, SavingDetailTraceBuilder } from './saving-detail-traces';
import { SavingTraceBuilder, SavingTraceOrigin } from './saving-traces';
import { ShareholdingAnalyticsTable } from './shareholding-traces';
import { CetTraceBuilder } from './time-savings-traces';
import { TransferableProductsTraces } from './transferable-products-traces';

/** What is sent of a trace, in one line: place > page type | page name | type of click: label. */
const summary = ({ analyticsData, traceChannel }: Trace): string | undefined => {
  if (!analyticsData) return undefined;
  const { qrz, page, clic } = analyticsData;
  const place = [qrz.page_site_section, qrz.page_categorie, qrz.page_sous_categorie].join(' > ');
  const click = clic && `${clic.type}: ${clic.libelle}`;
  return [traceChannel, place, page?.pageType, page?.pageName, click].map((text) => text ?? '-').join(' | ');
};

it.each([TransferableProductsTraces, ShareholdingAnalyticsTable])(
  'names each page twice in table %#',
  (table) => {
    const pages = Object.values(table).map(({ page }) => page);
    expect(pages.map((page) => page?.['pageName (web)'])).toEqual(pages.map((page) => page?.pageName));
  },
);

describe('The builders of the catalogue', () => {
  it.each<[string, Trace, string | undefined]>([
    [
      'the logout',
      MenuTraceBuilder.createMenuTraceMobile('MENU_ACTION_LOGOUT'),
      'MOBILE | plus > deconnexion >  | - | menu plus | action: deconnexion',
    ],
    [
      'an alert of the aggregation',
      AggregatorTraceBuilder.createAggregatorAlertUpdateIdTrace(AggregatorTraceView.DETAIL, "Caisse d'Été"),
      'DESKTOP | votre epargne > votre epargne consolidee >   | - | votre epargne consolidee | ' +
        'action: je mets a jour mes identifiants caisse dete',
    ],
    [
      'the same alert on the home page',
      AggregatorTraceBuilder.createAggregatorAlertUpdateIdTrace(AggregatorTraceView.DASHBOARD, 'Morvane'),
      'DESKTOP | accueil >  >  | - | accueil | action: je mets a jour mes identifiants morvane',
    ],
    [
      'a product without a name, whose code travels under another text',
      AggregatorTraceBuilder.createAggregatorWebWithProductAndClicTrace(
        AggregatorTraceCode.AGGREGATOR_DETAIL_ACTION_CONTEXTUAL_MENU_OPTION,
        undefined,
        'Voir',
      ),
      'DESKTOP | votre epargne > votre epargne consolidee > ${produitAgrege} | - | ' +
        'menu contextuel epargne consolidee | navigation: voir',
    ],
    [
      'a news title',
      DashboardTraceBuilder.createDashboardWebTrace(DashboardTraceCode.DASHBOARD_INFORMATION_CLICK, {
        newsTitle: 'Été (2026)',
      }),
      'DESKTOP | accueil >  >  | - | accueil | navigation: informations - ete 2026',
    ],
    [
      'a directed scheme',
      DirectedSchemeTraceBuilder.createCompleteTrace(
        true,
        'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_SELECTION_NAVIGATION',
        { selectedProduct: 'PERCOL', context: 'semi-ouvert' },
      ),
      'MOBILE | votre epargne > modes de gestion du plan epargne > ' +
        'consultation modes de gestion - percol - semi-ouvert | gestion | ' +
        'consultation modes de gestion - percol - semi-ouvert | navigation: selection mode de gestion',
    ],
    [
      'a code without an entry',
      DirectedSchemeTraceBuilder.createCompleteTrace(
        true,
        DirectedSchemeTraceCode.DIRECTED_SCHEME_RETIREMENT_DATE_CHATBOT_NAVIGATION,
      ),
      undefined,
    ],
    [
      'the rules of no product in particular',
      EmployerContributionTraceBuilder.createTrace(true, 'SHOW_CONTRIBUTION_RULES', ''),
      'MOBILE | epargne > votre abondement >  | consultation | popin regles d abondement tous produits | -',
    ],
    [
      'how a one-time payment is paid',
      InvestmentTraceBuilder.createCompleteTrace(true, 'INVESTMENT_PAYMENT_MODE_PUNCTUAL', {
        isOneTime: true,
      }),
      'MOBILE | operations > versements > versement regulier | operation | ' +
        '02_mode de reglement versement ponctuel | -',
    ],
    [
      'a payment of unknown kind',
      InvestmentTraceBuilder.createCompleteTrace(false, 'INVESTMENT_RECAP_RECURING'),
      'DESKTOP | vos operations > mes versements > ${investmentKind} | vos operations | ' +
        '04_recapitulatif ${investmentKind} | -',
    ],
    [
      'a payment that is kept after all',
      InvestmentTraceBuilder.createCompleteTrace(
        true,
        InvestmentTraceCode.INVESTMENT_INVESTMENT_DETAIL_DELETE_INVESTMENT_CANCEL,
      ),
      'MOBILE | operations > mes versements > versement regulier | operations | ' +
        'popin suppression versement | action: conserver versement',
    ],
    [
      'a donation, in the words of the web front',
      BoTraceBuilder.createBoPlaceValidationTrace(true, true, 'INVEST_ALL', DonationType.FREE, 'Dons'),
      'DESKTOP | vos operations > j epargne > Reponse_a_votre_participation | - | ' +
        '03.1_ saisie jeplace sur dons | navigation: dons - valider - montant libre',
    ],
    [
      'a reply that is chosen',
      BoTraceBuilder.createBoCompleteTrace(true, 'BO_CHOICE_ACTION_COMPLEMENTARY', { replyType: 'MIXED' }),
      'MOBILE | operations > reponse a votre interessement >  | - | 02_choix de repartition | ' +
        'navigation: je place et je percois',
    ],
    [
      'all savings, although their origin is number 0',
      SavingTraceBuilder.createSavingContextualTrace(SavingTraceOrigin.TOTAL, 'SAVING_ACTION_AVAILABILITY'),
      'DESKTOP | votre epargne > votre epargne en detail > epargne totale | - | epargne totale | ' +
        'navigation: toutes vos disponibilites',
    ],
    [
      'no savings in particular',
      SavingTraceBuilder.createSavingContextualTrace(undefined, 'SAVING_ACTION_AVAILABILITY'),
      undefined,
    ],
    [
      'a composition of the savings',
      SavingTraceBuilder.createSavingInvestmentMobileTrace(
        SavingTraceOrigin.ENTREPRISE,
        'SAVING_FUND_COMPOSITION_MOB',
        'repartition de l epargne',
        'PEE (Corvane)',
      ),
      'MOBILE | epargne > votre epargne en detail > plan epargne | - | pee corvane | ' +
        'navigation: repartition de l epargne',
    ],
    [
      'the savings in detail',
      SavingDetailMobileTraceBuilder.createSavingDetailContextualTrace('SAVING_DETAIL_TOTAL', 'plan epargne'),
      'MOBILE | epargne > votre epargne en detail > epargne totale | - | votre epargne | ' +
        'navigation: plan epargne',
    ],
    [
      'the savings in detail, on the web front',
      SavingDetailTraceBuilder.createSavingDetailContextualTrace(
        0,
        'ensemble des fonds',
        SavingDetailTraceBuilder.getPageNameAndPageSousCategorieFromCurrentSavingTab('RETRAITE'),
      ),
      'DESKTOP | votre epargne > votre epargne en detail > plans epargne retraite | - | ' +
        'plans epargne retraite | navigation: ensemble des fonds',
    ],
    [
      'days placed on a product',
      CetTraceBuilder.createCetTraceWithParams(true, 'CET_OPTIONS_LOAD', { product: 'PER (Collectif)' }),
      'MOBILE | operations > investir mes jours de conges >  | operation | 02.1_saisie per collectif | -',
    ],
    [
      'a period that only the web front reports',
      CetTraceBuilder.createCetTrace(true, 'CET_OPTIONS_PERF_UNIT_CHANGE_ACTION', '3 ans'),
      undefined,
    ],
  ])('report %s', (_, trace, text) => {
    expect(summary(trace)).toBe(text);
  });

  it('tell what only the state of a journey knows', () => {
    expect(createBoChoiceData(true, true)).toMatchObject({ custom: { abondementRestant: 'OUI' } });
    const chosen = { family: 'Décès (conjoint)', release: 'Mon conjoint' };
    expect(createRedemptionReleaseData('REDEMPTION_RELEASE_RECAP_LOAD', chosen)?.page?.pageName).toBe(
      '01.2a_motif de deblocage - pieces justificatives kvo - deces conjoint : mon conjoint',
    );
    expect(createRedemptionReleaseData('REDEMPTION_RELEASE_RECAP_LOAD', { family: 'Décès' })).toBeUndefined();
    expect(createRedemptionEndingData(true)).toMatchObject({ exclure_versements_deductibles: 'event203' });
    expect(createRedemptionEndingData(false)).toMatchObject({ inclure_versements_deductibles: 'event204' });
  });

  it('send no event name for an amount about to be placed', () => {
    const trace = BoTraceBuilder.createBoPlaceNavigationTrace(true, true, 'INVEST_ALL');
    expect(trace.analyticsData?.event_name).toBeNull();
  });

  describe('for a fund sheet', () => {
    const codes = (sheet: Partial<FundSheet> & Pick<FundSheet, 'fundOrigin'>) => {
      const full = { isAppMobile: true, productLabel: 'PEE', ...sheet };
      return [
        FundSheetTraceBuilder.createFundSheetOpenTrace(full),
        FundSheetTraceBuilder.createFundSheetTrace(full),
        FundSheetTraceBuilder.createFundSheetVideoTrace(full, 'https://videos.example/1'),
      ].map(({ analyticsData }) => analyticsData?.key);
    };

    it.each<[Parameters<typeof codes>[0], (string | undefined)[]]>([
      [
        { fundOrigin: FundSheetOrigin.SAVING },
        ['SAVING_FUND_ACTION_VIEW_SHEET', 'SAVING_FUND_SHEET', 'SAVING_FUND_SHEET_ACTION_VIDEO'],
      ],
      [
        { fundOrigin: FundSheetOrigin.BO },
        [
          'BO_FUND_ACTION_VIEW_SHEET_COMPLEMENTARY',
          'BO_FUND_ACTION_VIEW_SHEET_COMPLEMENTARY',
          'BO_FUND_SHEET_ACTION_VIDEO',
        ],
      ],
      [
        { fundOrigin: FundSheetOrigin.INVESTMENT },
        ['INVESTMENT_FUND_ACTION_VIEW_SHEET', undefined, 'INVESTMENT_FUND_SHEET_ACTION_VIDEO'],
      ],
      [{ fundOrigin: FundSheetOrigin.CET }, [undefined, 'CET_FUND_LOAD', 'CET_FUND_VIDEO_ACTION']],
      [{ fundOrigin: FundSheetOrigin.ARBITRAGE }, [undefined, undefined, undefined]],
    ])('use the codes of the feature that opened it: %j', (sheet, expected) => {
      expect(codes(sheet)).toEqual(expected);
    });

    it('always log that a fund is looked at', () => {
      const sheet = { isAppMobile: true, fundOrigin: FundSheetOrigin.ARBITRAGE };
      expect(FundSheetTraceBuilder.createFundSheetTrace(sheet)).toEqual({
        logData: { navigationLog: { featureCode: 'FONDS_DETAIL' } },
      });
    });

    it('name the document, as far as its type is known', () => {
      const sheet = { isAppMobile: true, fundOrigin: FundSheetOrigin.FUND };
      const label = (type: string) =>
        FundSheetTraceBuilder.createFundSheetDownloadTrace(sheet, type).analyticsData?.clic?.libelle;
      expect([label('REGLEMENT'), label('OTHER')]).toEqual(['reglement', '${clicLabel}']);
    });
  });
});
