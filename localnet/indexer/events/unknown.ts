/*
 * Describes a step by its bare facts: the value, the receiver and whether it failed. A step
 * without a source gives null.
 */
import { formatTon } from '../format';
import type { Recogniser } from './action';
import { cameBack, hasFailed } from './covering';

/**
 * Has neither value nor accounts; `unknown` adds both.
 */
export const unknownPreview = {
  name: 'Unknown',
  description: 'Something happened but we do not understand what',
};

/** A contract was asked for something that no other rule knows. */
export const unknown: Recogniser = async (step, { refer }) => {
  const { source, destination, value } = step;
  if (!source) return null;
  // Claims no step as covered. The whole value counts as moved, and when it came back the `moved`
  // key is missing.
  return {
    covers: [],
    action: {
      type: 'Unknown',
      failed: hasFailed(step),
      preview: {
        ...unknownPreview,
        value: formatTon(value),
        accounts: [await refer(destination)],
      },
      parties: [source, destination],
      ...(!cameBack(step) && { moved: { from: source, to: destination, nano: value } }),
    },
  };
};
