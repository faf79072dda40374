import type { Trace } from '../../chain/types';
import { readSteps } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Action } from './action';
import { findActions } from './find-actions';

/** A trace with its meaning, which is worked out when somebody asks and kept once the trace has ended. */
export class ExplainedTrace {
  private kept: Promise<Action[]> | null = null;

  constructor(
    readonly trace: Trace,
    private readonly sources: Sources,
  ) {}

  actions(): Promise<Action[]> {
    if (this.kept) return this.kept;
    const { finished } = this.trace;
    const root = readSteps(this.trace);
    const found = root ? findActions(root, this.sources) : Promise.resolve([]);
    if (finished) {
      this.kept = found;
      found.catch(() => {
        this.kept = null;
      });
    }
    return found;
  }
}
