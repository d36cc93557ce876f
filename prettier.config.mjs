/**
 * Lets formatted lines run to 110 columns; Prettier's defaults hold for the rest.
 */
export default { printWidth: 110 };
