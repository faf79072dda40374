import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { RouteName, RouteProps } from '@/utils/routes';

const noParams = {};

/** The parameters of the screen or sheet around the caller: `useParams<'Jetton'>()`. */
export function useParams<Name extends RouteName>(): RouteProps<Name> {
  // Whoever opened the route was checked against the same type.
  return (useContext(NavigationRouteContext)?.params ?? noParams) as RouteProps<Name>;
}
