/*
 * Runs the selection token against the real facade and a fake HTTP backend. A product chosen
 * through the token must reach the facade, and a date changed in the facade must come back through
 * the token, but not before the server has confirmed it.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { DirectedSchemeFacade } from '@features/funds/public';
import { schemeRecord } from '@features/funds/testing/records';
import { DIRECTED_SCHEME_SELECTION } from '@widgets/placement/directed-scheme-selection';
import { provideDirectedSchemeSelection } from './provide-directed-scheme-selection';

it('the product list selects a product, and hears of a new date only once it is saved', async () => {
  TestBed.configureTestingModule({
    providers: [provideTestApp({ employeeId: '7' }), provideDirectedSchemeSelection()],
  });
  const selection = TestBed.inject(DIRECTED_SCHEME_SELECTION);
  const facade = TestBed.inject(DirectedSchemeFacade);
  const http = TestBed.inject(HttpTestingController);
  const dates: unknown[] = [];
  selection.selectedRetirementDate$.subscribe((change) => dates.push(change.newRetirementDate));

  selection.selectProduct({ code: 'PER' });
  // The selection fetches the facade through a dynamic import, so the product arrives later and
  // has to be awaited.
  expect(await firstValueFrom(facade.selectedProduct$)).toEqual({ code: 'PER' });
  facade.loadInitialDataWithSelectedProductIfDataNotLoaded();
  http.expectOne({ method: 'GET' }).flush({ items: [schemeRecord('1', { managementType: 'OPEN' })] });
  facade.updateRetirementDate({ newRetirementDate: '2050-06-01' });
  facade.validateDirectedSchemeUpdate();
  // The PATCH has been sent but not answered, so the new date must not have been passed on yet.
  expect(dates).toEqual([]);

  http.expectOne({ method: 'PATCH' }).flush(null);
  await vi.waitFor(() => expect(dates).toEqual(['2050-06-01']));
});
