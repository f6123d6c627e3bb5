/** The id of the right that a product gives. */
export const rightOf = (productCode = '') => productCode.split('-')[0]
