import type { Routes } from '@angular/router';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [comingPages(ArchiveTaxesRoute.ARCHIVE_TAXES, 'component.common.documents')] satisfies Routes;
