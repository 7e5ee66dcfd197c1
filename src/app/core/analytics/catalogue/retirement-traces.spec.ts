import { RetirementTraceBuilder } from './retirement-traces';

it('names a download after the product, the theme and the document', () => {
  const trace = RetirementTraceBuilder.createRetirementDownloadTrace(
    'RETIREMENT_INFO_LINK_CLICK',
    'PER',
    'Épargner',
    'Guide',
    'liens utiles',
  );
  expect(trace.analyticsData).toMatchObject({
    page: { pageName: 'PER - liens utiles' },
    qrz: { page_sous_categorie: 'Épargner', event_categorie: 'm informer', event_sous_categorie: 'Épargner' },
    clic: { libelle: 'telecharger - Guide', type: 'download' },
  });
});

it('gives no page name without a product, whatever was traced before', () => {
  const nameOf = (product?: string) =>
    RetirementTraceBuilder.createRetirementTrace('RETIREMENT_INFO_THEME_LOAD', product, 'Épargner')
      .analyticsData?.page?.pageName;
  expect([nameOf('PER'), nameOf()]).toEqual(['PER - Épargner', undefined]);
});
