/** Properties for a view with the role of a button that Enter and Space activate, but no tap. */
export type OnKeyActivation = (activate: () => void) => object;

/** A phone's keyboard access performs the view's "activate" accessibility action. */
export const onKeyActivation: OnKeyActivation = () => ({});
