export { CustomerHome } from '../CustomerHome';

/** A phone has it with it. */
export function fetchCustomerHome(): void {}
