import { inject, type Type } from '@angular/core';
import type { Route } from '@angular/router';
import { page, type PageOptions } from '@core/navigation/page-route';
import { requirePrepared } from '@core/navigation/require-prepared';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { boAddress, type BoStep } from '../builders/bo-address';
import { BoPathStore } from '../data/bo-path-store';

type Load = () => Promise<Type<unknown>>;

/** Opened by its address alone, a page of the reply would stay blank: the operations tab lists the allocations. */
const requireAllocation = requirePrepared(OperationsRoute.ROOT, () => inject(BoPathStore).state.bo);

/** A page that shows the allocation being answered. */
export const replyPage = (address: string, load: Load, options: PageOptions): Route =>
  page(address, load, { ...options, guards: [requireAllocation, ...(options.guards ?? [])] });

/** The same page twice: for profit sharing, which is mandatory, and for an incentive. */
export const twinPages = (step: BoStep, load: Load, options: (mandatory: boolean) => PageOptions): Route[] =>
  [true, false].map((mandatory) => replyPage(boAddress(step, mandatory), load, options(mandatory)));
