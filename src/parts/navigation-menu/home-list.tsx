/*
 * Draws homes as buttons and lets the user go from one to another. HomeList reads the homes, the
 * current id and whether a switch is under way from the store, and gives each home a
 * HomeButtonWrapper. The button only draws what its props say and reports the press, so the header
 * can use it too, with an arrow in place of the tick. The decision to switch lies in HomeList
 * alone.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { switchHome } from "@/state/homes/actions";
import { type getCurrentHome, getCurrentHomeId, getHomeItems, getIsSwitching } from "@/state/homes/selectors";
import { useHomeName } from "@/state/homes/use-home-name";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * Taken from the selector's result so that it follows the type in the store. NonNullable drops the
 * case of no current home, which callers must deal with first.
 */
export type HomeItem = NonNullable<ReturnType<typeof getCurrentHome>>;

const PICTURE_SIZE = 32;

interface HomeButtonProps {
  home: HomeItem;
  /** Stands at the end. */
  icon?: IconType;
  hint?: MessageDescriptor;
  /**
   * Left undefined where it has no meaning: the list gives isSelected but not isExpanded, the
   * header the reverse.
   */
  isSelected?: boolean;
  isExpanded?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** A home with its picture. */
export function HomeButtonWrapper(props: HomeButtonProps) {
  const { home, icon, hint, isSelected, isExpanded, isDisabled = false, onPress } = props;
  // The label, the thumbnail and the visible text all use this name, so what is read aloud matches
  // what is seen.
  const name = useHomeName(home.id, home.name);
  return (
    <Touchable
      a11y={{
        label: name,
        hint,
        role: "button",
        accessibilityState: { selected: isSelected, expanded: isExpanded, disabled: isDisabled },
      }}
      qa={["menu", "home", home.id]}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.home, pressed && styles.pressed]}
    >
      <ProfileThumbnail
        name={name}
        imageUrl={home.homePicture?.url}
        etag={home.homePicture?.etag}
        size={PICTURE_SIZE}
      />
      <TextMedium3 style={[styles.name, isDisabled && styles.disabled]}>{name}</TextMedium3>
      {icon && (
        <View style={isExpanded && styles.turned}>
          <Icon type={icon} />
        </View>
      )}
    </Touchable>
  );
}

/** All homes of the user. A press goes to another one. */
export function HomeList({ onChosen }: { onChosen?: () => void }) {
  const dispatch = useDispatch();
  const homes = useSelector(getHomeItems);
  const currentHomeId = useSelector(getCurrentHomeId);
  // Disables all buttons of the list while a switch runs, so that a second one can't be started
  // from here in the meantime.
  const isSwitching = useSelector(getIsSwitching);
  const choose = (homeId: string) => {
    // The current home needs no switch, yet a press on it still reaches onChosen, so the menu
    // closes in both cases.
    if (homeId !== currentHomeId) dispatch(switchHome({ homeId, shouldToggleSecurity: true }));
    onChosen?.();
  };
  return (
    <View>
      {homes.map((home) => (
        <HomeButtonWrapper
          key={home.id}
          home={home}
          icon={home.id === currentHomeId ? "TICK_SIMPLE" : undefined}
          isSelected={home.id === currentHomeId}
          isDisabled={isSwitching}
          onPress={() => choose(home.id)}
        />
      ))}
    </View>
  );
}

/**
 * The name takes the width that is left, and minWidth 0 lets a long one shrink instead of pushing
 * the icon out of the row. The half turn makes the header's down arrow point up while the list is
 * open.
 */
const styles = StyleSheet.create({
  home: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss6,
  },
  pressed: { backgroundColor: theme.colors.lightGrey },
  name: { flex: 1, minWidth: 0 },
  turned: { transform: [{ rotate: "180deg" }] },
  disabled: { color: theme.colors.graphite },
});
