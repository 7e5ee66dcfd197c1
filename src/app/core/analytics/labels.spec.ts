import * as TraceLabels from './labels';

const sizes = (groups: Record<string, object>) =>
  Object.fromEntries(Object.entries(groups).map(([group, labels]) => [group, Object.keys(labels).length]));

describe('The wordings of the reports', () => {
  it('are all there', () => {
    expect(Object.keys(TraceLabels.common)).toHaveLength(56);
    expect(sizes(TraceLabels.web)).toEqual({
      pageType: 9,
      pageName: 80,
      pageSiteSection: 9,
      pageCategorie: 23,
      pageSousCategorie: 20,
      clic: 80,
      libelle: 4,
    });
    expect(sizes(TraceLabels.mobile)).toEqual({
      pageType: 12,
      pageName: 108,
      pageSiteSection: 10,
      pageCategorie: 34,
      pageSousCategorie: 19,
      clic: 32,
      libelle: 14,
    });
  });

  it('keep the blanks, accents and spellings that the reports know', () => {
    const { common, mobile, web } = TraceLabels;
    expect([
      common.expandRecapFond,
      mobile.clic.jeValideDon,
      web.pageName.majAddresseFiscale,
      web.pageName.popinSuppressionCompte,
    ]).toEqual([
      ' expand recap fond',
      'je valide - ',
      'mise à jour de mon addresse fiscale',
      'popin suppresion compte ${gestionnaire}',
    ]);
  });
});
