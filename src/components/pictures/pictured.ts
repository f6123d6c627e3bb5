/** A picture as the ground of something; one that is missing leaves no mark. */
export const pictured = (address?: string) => ({ backgroundImage: address && `url(${JSON.stringify(address)})` })
