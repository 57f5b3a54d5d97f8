export { CustomerHome } from '../CustomerHome';

/** A phone has it built in. */
export function fetchCustomerHome(): void {}
