import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { LockableTabs } from "@/components/tabs/lockable-tabs";
import { useIsScreenVisible } from "@/navigation/screen-context";

const OnView = createContext(false);

/** Whether the user sees the page that a component stands on. */
export const useIsOnView = () => useContext(OnView);

/** A page takes the focus away with it. Who turns pages by keyboard finds the same control on the next one. */
function useFocusOnPage(place: number) {
  const pages = useRef(new Map<number, HTMLElement>());
  const last = useRef(place);
  useLayoutEffect(() => {
    const [from, to] = [last.current, place].map((index) => pages.current.get(index));
    last.current = place;
    const focused = document.activeElement;
    if (!to?.parentElement || from === to || !from?.contains(focused)) return undefined;
    const name = focused?.getAttribute("aria-label");
    const controls = [...to.querySelectorAll<HTMLElement>("[tabindex='0']")];
    const next = controls.find((control) => control.getAttribute("aria-label") === name) ?? controls[0];
    // It can't have the focus as long as its page is closed.
    const observer = new MutationObserver(() => {
      observer.disconnect();
      next?.focus();
    });
    observer.observe(to.parentElement, { attributeFilter: ["inert"] });
    return () => observer.disconnect();
  }, [place]);
  return (index: number) => (page: View | null) => {
    if (page) pages.current.set(index, page as unknown as HTMLElement);
    else pages.current.delete(index);
  };
}

/** How many pages on each side of the shown one are there before the user gets to them. */
const NEAR = 1;

interface PageCarouselProps {
  /** What each page is known by, in their order. */
  pages: readonly number[];
  /** One of them. */
  shown: number;
  onShow: (page: number) => void;
  /** In pixels. */
  width: number;
  render: (page: number) => ReactNode;
}

/** Pages side by side, of which the user turns one at a time. */
export function PageCarousel({ pages, shown, onShow, width, render }: PageCarouselProps) {
  const isInFront = useIsScreenVisible();
  const place = Math.max(pages.indexOf(shown), 0);
  const refOf = useFocusOnPage(place);
  return (
    <LockableTabs
      tabTitles={pages.map(String)}
      hideTabs
      width={width}
      currentTab={place}
      onTabChangeEnd={(index) => onShow(pages[index] ?? shown)}
    >
      {() =>
        pages.map((page, index) => (
          <OnView key={page} value={isInFront && index === place}>
            <View ref={refOf(index)} style={styles.page}>
              {Math.abs(index - place) <= NEAR && render(page)}
            </View>
          </OnView>
        ))
      }
    </LockableTabs>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, minHeight: 0 } });
