/*
 * Shows a grid of filter tiles above the list of templates for the filter it was given. Pressing a
 * tile doesn't change that list: it reports the choice and pushes the page of templates with the
 * tile's own filter. The tiles are put together from two fixed ones, the device filters in the
 * store and the known categories. The width of the columns adapts to the words on the tiles and to
 * the text size.
 */
import { useContext } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Tile } from "@/components/tile";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { templateCategories } from "@/nodes/automations/kinds";
import { type CurrentFilter, everything, filtersType } from "@/parts/automations/filters";
import { trackAction } from "@/state/analytics/actions";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium4, TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";
import { actionsMessages as messages } from "./messages";
import { getDeviceFilters } from "./template-entries";
import { TemplateList } from "./template-list";

const SCREEN = "actions.discover";

interface FilterTile {
  icon: IconType;
  text: MessageDescriptor;
  filter: CurrentFilter;
}

/**
 * Looks up icon and text by category id. A category needs an entry here to get a tile.
 */
const categoryTiles: Record<string, Omit<FilterTile, "filter">> = {
  comfort: { icon: "LIVING_ROOM", text: messages.comfort },
  saving: { icon: "SAVINGS", text: messages.saving },
  security: { icon: "SHIELD", text: messages.security },
};

function useFilterTiles(): FilterTile[] {
  // Hidden filters are dropped here and not in the selector, so other users of the selector still
  // see them.
  const deviceFilters = useSelector(getDeviceFilters).filter(({ hidden }) => !hidden);
  // The order here is the order on the page. The id of a tile's text becomes its React key, so two
  // tiles must not share a text.
  return [
    {
      icon: "EDIT",
      text: messages.buildYourOwn,
      filter: { name: filtersType.BUILD_YOUR_OWN, headerMessage: messages.buildYourOwn },
    },
    {
      icon: "HOME",
      text: messages.welcomeHome,
      filter: { name: filtersType.WELCOME_HOME, headerMessage: messages.welcomeHome },
    },
    ...deviceFilters.map(({ id, icon, text }) => ({
      icon,
      text,
      filter: { name: filtersType.BY_DEVICE, selectedItem: id, filterNameMessage: text },
    })),
    ...templateCategories.flatMap(({ id }) => {
      const tile = categoryTiles[id];
      // Returning an empty list lets flatMap leave the category out, so a category new to
      // templateCategories causes no broken tile.
      if (!tile) return [];
      // Device and category filters carry their name as filterNameMessage, the two fixed ones as
      // headerMessage. The page of templates tells these apart when it picks its title.
      const filter = { name: filtersType.BY_CATEGORY, selectedItem: id, filterNameMessage: tile.text };
      return [{ ...tile, filter }];
    }),
  ];
}

/**
 * Handed to the pushed page as its way out, so that it returns to this one.
 */
const leaveTemplates = () => void corvelNavigate.pop();

/** Has no room in a tile where three stand side by side. */
const LONG_WORD = /\p{L}{11}/u;

/** The ways to find templates, over those of the current filter. */
export function DiscoverActionsComponent({ currentFilter }: { currentFilter: CurrentFilter }) {
  const dispatch = useDispatch();
  const tiles = useFilterTiles();
  // An offset above 0 means that the text is drawn larger than usual, which needs wider columns
  // whatever the words are.
  const isTextLarge = useContext(TextSizeOffset) > 0;
  // Tests the translated text, as the length depends on the language. Eleven letters in a row
  // count as long: "Personalise" has exactly 11 and matches, while "Welcome home" has at most 7
  // together and doesn't. One such tile widens the whole grid.
  const hasLongWord = tiles.some(({ text }) => LONG_WORD.test(formatMessage(text)));
  const trackSelectFilter = (type: string) =>
    dispatch(trackAction(SCREEN, "selectFilter", { searchAttributes: { filter: { type } } }));
  const choose = (filter: CurrentFilter) => {
    // Reports the most specific value: the category tile for saving sends "saving", while a tile
    // without a selected item sends the name of its filter.
    trackSelectFilter(filter.selectedItem ?? filter.name);
    void corvelNavigate.push(screenIds.actionsTemplates, { currentFilter: filter, dismiss: leaveTemplates });
  };
  return (
    <ScrollView>
      <WidthContainer style={styles.content}>
        <View style={[styles.grid, hasLongWord && styles.wideGrid, isTextLarge && styles.widestGrid]}>
          {tiles.map(({ icon, text, filter }) => (
            <Tile
              key={text.id}
              type={Tile.types.ICON}
              icon={icon}
              message={text}
              size={TILE}
              isLight
              isBorderOnly
              isFlexibleWidth
              qaName={filter.selectedItem ?? filter.name}
              onPress={() => choose(filter)}
            />
          ))}
        </View>
        <TextMedium4 role="heading" aria-level={2}>
          {messages.chooseAnAction}
        </TextMedium4>
        <TemplateList currentFilter={currentFilter} />
      </WidthContainer>
    </ScrollView>
  );
}

/**
 * Without a filter the list shows everything. The dismiss function becomes the back action of the
 * header.
 */
interface DiscoverActionsProps {
  currentFilter?: CurrentFilter;
  /** Leaves the page where it is a modal. */
  dismiss?: () => void;
}

/** What the home could do by itself. */
export const DiscoverActions = ({ currentFilter = everything, dismiss }: DiscoverActionsProps) => (
  <ViewTracker name={SCREEN}>
    <Container>
      <View {...getQAProps("discover.pageTitle")}>
        <Header
          title={messages.discoverActions}
          a11yTitle={messages.voiceoverDiscoverActionsTitle}
          a11yFocusOnTitle
          hideSettings
          backIcon={corvelNavigate.isScreenInStack(screenIds.actions) ? "CLOSE" : "BACK"}
          backAction={dismiss}
        />
      </View>
      <Alert />
      <DiscoverActionsComponent currentFilter={currentFilter} />
    </Container>
  </ViewTracker>
);

/**
 * Stands below the components that use it, which works because they read it when they render,
 * after the module has run to its end.
 */
const TILE = { width: 100, height: 100 };

/**
 * The three grids differ in the least width of a column: 100, 136 or 150 pixels. Later entries in
 * the style list win, so large text overrides the width chosen for long words.
 */
const styles = StyleSheet.create({
  content: { gap: size.ss6, padding: size.ss6 },
  grid: {
    ...css({ display: "grid" }),
    gridTemplateColumns: "repeat(auto-fill, minmax(100px, 1fr))",
    gap: size.ss4,
  },
  wideGrid: { gridTemplateColumns: "repeat(auto-fill, minmax(136px, 1fr))" },
  widestGrid: { gridTemplateColumns: "repeat(auto-fill, minmax(150px, 1fr))" },
});
