import type { Routes } from '@angular/router';

/** The payments home, the amounts, the recap and the ending. */
export const flowRoutes: Routes = [];
