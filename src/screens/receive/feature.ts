/*
 * Registers the three receive pages and types their route parameters. Their components come from
 * one module that is imported on demand.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';

declare module '@/utils/routes' {
  interface Routes {
    ReceiveModal: undefined;
    '/receive/jetton/': { jettonAddress: string };
    ReceiveInscription: { ticker: string; type: string };
  }
}

// One script for all, so that prefetching one screen brings the others.
const loadModals = () => import('./receive-modals');

/**
 * The second argument of late names the export to take, so it must match one in receive-modals.
 */
export const receiveFeature: Feature = {
  pages: {
    ReceiveModal: { component: late(loadModals, 'ReceiveModal', { prefetch: true }) },
    '/receive/jetton/': { component: late(loadModals, 'ReceiveJettonModal') },
    ReceiveInscription: { component: late(loadModals, 'ReceiveInscriptionModal') },
  },
};
