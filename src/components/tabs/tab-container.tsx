import { Children, memo, type ReactNode } from "react";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { OrientationLayoutAware } from "@/components/layout-aware/layout-aware";
import { LockableTabs, type ScrollLocks, type TabsProps } from "./lockable-tabs";

interface LockableTabContainerProps extends TabsProps {
  /** Gives the pages. With what it gets, a page can hold the swiping while something in it is dragged. */
  children: (locks: ScrollLocks) => readonly ReactNode[];
}

/** Pages under a row of tabs, as wide as the screen. */
export const LockableTabContainer = memo(function LockableTabContainer(props: LockableTabContainerProps) {
  return (
    <OrientationLayoutAware
      render={({ layout }) => (
        <LockableTabs {...props} width={layout.width} qaProps={getA11yQAProps(props.qaName)} />
      )}
    />
  );
});

/** The same for pages that don't care about the swiping. */
export const TabContainer = memo(function TabContainer({
  children,
  ...tabs
}: TabsProps & { children: ReactNode }) {
  return <LockableTabContainer {...tabs}>{() => Children.toArray(children)}</LockableTabContainer>;
});
