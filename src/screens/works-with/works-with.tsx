/*
 * Draws the menu of services from the table of rows. Two lists of booleans, worked out from the
 * store, say by place which rows show and which are linked. The emblems at the top and the rows
 * below read the same list, so they name the same services.
 */
import { StyleSheet, View } from "react-native";
import { useStore } from "react-redux";
import { PictureRow } from "@/components/cell/picture-row";
import { HeroPage } from "@/components/hero/hero-page";
import { Emblem, ServiceBackdrop } from "@/parts/works-with/emblems";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { messages } from "./messages";
import { rows } from "./rows";

/** All services of others that the home works with. */
export function WorksWith() {
  // Takes the store's reader instead of a value, so a press sees the state of that moment.
  const { getState } = useStore<RootState>();
  // Has an entry for hidden rows too, because the places must match those in rows.
  const shown = useStored((state) => rows.map(({ renderIf }) => renderIf?.(state) ?? true));
  const linked = useStored((state) => rows.map(({ isLinked }) => isLinked?.(state) ?? false));
  // The filter has to run before the map, while the place still counts in the full list.
  const emblems = rows
    .filter((_, place) => shown[place])
    .map(({ image }) => <Emblem key={image} name={image} size={52} isOnColour />);
  return (
    <HeroPage
      bgImage={<ServiceBackdrop />}
      badge={<View style={styles.emblems}>{emblems}</View>}
      title={messages.title}
      description={[messages.description]}
    >
      <View>
        {rows.map(
          ({ title, description, image, onPress }, place) =>
            shown[place] && (
              <PictureRow
                key={image}
                picture={<Emblem name={image} size={56} />}
                title={title}
                description={linked[place] ? messages.alreadyLinked : description}
                qa={["works-with", image]}
                onPress={() => onPress(getState())}
              />
            ),
        )}
      </View>
    </HeroPage>
  );
}

/**
 * Four emblems of 52 take 208 of the 256, which leaves 48 for three gaps. A fifth would need 260
 * even without gaps, so it wraps.
 */
const styles = StyleSheet.create({
  // Four stand side by side.
  emblems: { width: 256, flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: size.ss6 },
});
