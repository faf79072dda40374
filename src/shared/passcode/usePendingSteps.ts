import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef } from 'react';
import { toError } from '@/utils/errors/toError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';

/** Awaits a step, and rejects if the screen was left meanwhile. */
export type Wait = <Result>(step: Promise<Result>) => Promise<Result>;

const startVisit = () => ({ isOver: false, isRunning: false });

/** Runs a screen's asynchronous steps, one sequence at a time. Leaving the screen cancels the steps still ahead. */
export function usePendingSteps() {
  const currentVisit = useRef(startVisit());

  useFocusEffect(
    useCallback(() => {
      const visit = startVisit();
      currentVisit.current = visit;
      return () => {
        visit.isOver = true;
      };
    }, []),
  );

  return useMemo(
    () => ({
      isRunning: () => currentVisit.current.isRunning,

      /** Never rejects. `onError` isn't called once the screen is left. */
      async run(steps: (wait: Wait) => Promise<void>, onError?: (error: Error) => void) {
        const visit = currentVisit.current;
        if (visit.isOver || visit.isRunning) return;

        const wait: Wait = async (step) => {
          const result = await step;
          if (visit.isOver) throw new CanceledActionError();
          return result;
        };

        visit.isRunning = true;
        try {
          await steps(wait);
        } catch (error) {
          if (!visit.isOver) onError?.(toError(error));
        }
        visit.isRunning = false;
      },
    }),
    [],
  );
}
