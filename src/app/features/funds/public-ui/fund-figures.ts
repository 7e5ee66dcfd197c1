export { FundFigures } from '../lines/components/fund-figures';
