/*
 * Binds the react-redux hooks to this store's state and dispatch types, changing nothing at
 * runtime.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './root-reducer';
import type { store } from './store';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();
