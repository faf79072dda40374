/**
 * Every screen and sheet by name, with its parameters (`undefined` for none). Features add theirs by declaration
 * merging, so every layer is checked against them and none imports a list. See `src/navigation/README.md`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it.
export interface Routes {}

export type RouteName = keyof Routes;

/** A route's parameters as its component gets them: always an object. */
export type RouteProps<Name extends RouteName> = Routes[Name] extends undefined ? object : Routes[Name];

/** What follows a route's name in a call. Parameters may be left out when none is required. */
export type RouteArgs<Name extends RouteName> =
  object extends RouteProps<Name> ? [params?: Routes[Name]] : [params: Routes[Name]];

/** A function that opens a route. */
export type OpenRoute<Result = void> = <Name extends RouteName>(
  name: Name,
  ...params: RouteArgs<Name>
) => Result;

/** The routes that open by their name alone. */
export type PlainRouteName = {
  [Name in RouteName]: object extends RouteProps<Name> ? Name : never;
}[RouteName];

/** The parameters of a nested stack: it may start on another of its screens than the first. */
export type StackParams<Screen extends RouteName> =
  | { screen?: undefined }
  | {
      [Name in Screen]: object extends RouteProps<Name>
        ? { screen: Name; params?: Routes[Name] }
        : { screen: Name; params: Routes[Name] };
    }[Screen];
