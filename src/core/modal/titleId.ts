/** A dialog is read out by the name of the text that carries it. */
export const titleId = 'dialog-title';
