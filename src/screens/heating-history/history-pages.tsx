import { type ComponentType, type ReactNode, useCallback, useMemo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Carousel } from "@/components/carousel/carousel";
import { useBox } from "@/components/layout-aware/layout-aware";
import { MAX_WIDTH, WidthContainer } from "@/components/screen/width-container";
import type { HistoryHeaderProps } from "@/parts/history/history-header";
import { trackAction } from "@/state/analytics/actions";
import { TRACK_NEXT, TRACK_PREVIOUS, TRACKING_SCREEN_NAME } from "@/state/heating-history/constants";
import { pageStyles } from "./page-styles";
import { type Pages, toCarousel } from "./use-pages";

/** Pages beside the one on view are there before the user gets to them. */
const NEAR = 1;

interface HistoryPagesProps {
  pages: Pages;
  Header: ComponentType<HistoryHeaderProps>;
  /** It is drawn anew when it changes. */
  renderPage: (period: number, width: number) => ReactNode;
}

/** The pages of a view side by side, under the ways to others. */
export function HistoryPages({ pages, Header, renderPage }: HistoryPagesProps) {
  const { periods, index, shown, turnTo, carousel } = pages;
  const dispatch = useDispatch();
  const { layout, box } = useBox();

  const turn = (next: number) => {
    if (next === index) return;
    dispatch(trackAction(TRACKING_SCREEN_NAME, next > index ? TRACK_PREVIOUS : TRACK_NEXT));
    turnTo(next);
  };
  const wayTo = (next: number) => (periods[next] === undefined ? undefined : () => turn(next));
  const data = useMemo(() => periods.toReversed(), [periods]);
  const place = toCarousel(pages, index);
  const renderItem = useCallback(
    (page: { item: number; index: number }) => {
      const distance = Math.abs(page.index - place);
      // The list goes by how high its pages are, also by those that nobody can see.
      if (distance > NEAR) return <View style={{ height: layout.height }} />;
      return (
        <View style={{ height: layout.height }} {...{ inert: distance > 0 }}>
          <ScrollView showsVerticalScrollIndicator={false}>
            <WidthContainer style={pageStyles.content}>
              {renderPage(page.item, Math.min(layout.width, MAX_WIDTH))}
            </WidthContainer>
          </ScrollView>
        </View>
      );
    },
    [place, layout, renderPage],
  );
  return (
    <View style={styles.view}>
      <WidthContainer>
        <Header
          timestamp={shown}
          handlePressArrowLeft={wayTo(index + 1)}
          handlePressArrowRight={wayTo(index - 1)}
        />
      </WidthContainer>
      <View {...box} style={styles.view}>
        {layout.width > 0 && (
          <Carousel
            ref={carousel}
            data={data}
            renderItem={renderItem}
            width={layout.width}
            itemWidth={layout.width}
            firstIndex={place}
            onSnapToItem={(reached) => turn(toCarousel(pages, reached))}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, minHeight: 0 } });
