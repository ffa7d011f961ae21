export { Column } from './Column';
export { HairlineColumn } from './HairlineColumn';
export { HairlineRow } from './HairlineRow';
export { HairlineSpacer } from './HairlineSpacer';
export { Item } from './Item';
export { Row } from './Row';
export { Spacer } from './Spacer';
export { withSpacer } from './withSpacer';
