export { outsideProductAddress } from './builders/addresses';
export { AggregatedSavingFacade } from './data/aggregated-saving-facade';
export { AggregatorFacade } from './data/aggregator-facade';
export { ExternalSavingFacade } from './data/external-saving-facade';
