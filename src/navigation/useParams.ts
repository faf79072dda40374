import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** The parameters of the calling screen's route; none is certain to be there. */
export function useParams<Params extends object>(): Partial<Params> {
  return (useContext(NavigationRouteContext)?.params ?? {}) as Partial<Params>;
}
