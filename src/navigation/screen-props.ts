import type { ScreenId, screenIds } from "./screen-ids";
import type { Screen, ScreenList, ScreenLoader } from "./screen-table";
import type { ScreenOptions } from "./stack-host";

/** What each screen is opened with, by the names of their ids. Every feature's `screens.ts` adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface ScreenProps {}

/** What the screens of a list are opened with. */
export type PropsOfList<List extends ScreenList> = {
  [Name in keyof List]: List[Name] extends { load: ScreenLoader<Screen<infer Props>> } ? Props : never;
};

type PropsById = { [Name in keyof ScreenProps as (typeof screenIds)[Name]]: ScreenProps[Name] };

/** A type without names would take any. */
export type NoProps = { [name: string]: never };
type Exactly<Props> = keyof Props extends never ? NoProps : Props;

/** A screen that only shows while the app runs, so that nobody can check its props before. */
export type AnyScreen = string & { readonly isKnown: false };

/** For a table or a workflow that has matched a screen and its props already. An unknown screen is refused. */
export const anyScreen = (id: string) => id as AnyScreen;

/** What the screen is opened with. If it is one of several, then what any of them takes and each accepts. */
export type PropsOf<Id extends ScreenId> = (
  Id extends keyof PropsById
    ? (props: PropsById[Id]) => void
    : never
) extends (props: infer Props extends object) => void
  ? Exactly<Props>
  : never;

/** What follows the id of a screen that is opened. Only one that needs nothing can do without props. */
export type Opening<Id extends ScreenId | AnyScreen> = [Id] extends [ScreenId]
  ? NoProps extends PropsOf<Id>
    ? [props?: PropsOf<Id>, options?: ScreenOptions]
    : [props: PropsOf<Id>, options?: ScreenOptions]
  : [props?: object, options?: ScreenOptions];

/** The screens that can be opened with these props: for a table that leads to several. */
export type ScreenFor<Props> = {
  [Id in keyof PropsById]: Props extends Exactly<PropsById[Id]> ? Id : never;
}[keyof PropsById];

/** The screens that need nothing to be opened. */
export type PlainScreen = ScreenFor<NoProps>;

/** A screen of a stack that is built at once. */
export type StackedScreen = {
  [Id in keyof PropsById]: { id: Id; options?: ScreenOptions } & (NoProps extends Exactly<PropsById[Id]>
    ? { props?: Exactly<PropsById[Id]> }
    : { props: PropsById[Id] });
}[keyof PropsById];
