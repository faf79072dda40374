/** Lets a mouse scroll as a finger does: by dragging. */
export type ScrollByDragging = () => void;

/** A phone has fingers. */
export const scrollByDragging: ScrollByDragging = () => {};
