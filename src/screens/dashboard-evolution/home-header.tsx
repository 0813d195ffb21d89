import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Modal } from "@/components/modal/dialog";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import { LastUpdated } from "@/components/screen/last-updated";
import { Icon } from "@/icons/icon";
import { NavigationMenuIcon } from "@/parts/navigation-menu/navigation-menu-icon";
import { opens } from "@/phone/launch-press";
import { DASHBOARD_QA_HOME_SELECTOR } from "@/state/dashboard/node-filters";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getCurrentHomeName, getHomeItems } from "@/state/homes/selectors";
import { useHomeName } from "@/state/homes/use-home-name";
import { TextRegular2, TextRegular4, TextRegular4Center, useLines } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

const CURRENT_SCREEN = [a11yMessages.a11yCurrentScreen];
const PICTURE_SIZE = 40;

interface HomeSelectorItemProps {
  home: ReturnType<typeof getHomeItems>[number];
  isActive: boolean;
  onPress: () => void;
}

function HomeSelectorItem({ home, isActive, onPress }: HomeSelectorItemProps) {
  const { id, name, homePicture } = home;
  const address = home.address?.split("\n").join(", ");
  return (
    <Touchable
      a11y={{ label: [name, address], role: "button", accessibilityState: { selected: isActive } }}
      qa={[DASHBOARD_QA_HOME_SELECTOR, id]}
      onPress={onPress}
      style={[styles.item, isActive && styles.activeItem]}
    >
      <ProfileThumbnail
        name={name}
        imageUrl={homePicture?.url}
        etag={homePicture?.etag}
        size={PICTURE_SIZE}
      />
      <View style={styles.description}>
        <TextRegular4 numberOfLines={useLines(1)}>{name}</TextRegular4>
        <TextRegular2>{address}</TextRegular2>
      </View>
      {isActive && <Icon type="TICK_SIMPLE" />}
    </Touchable>
  );
}

interface HomeSelectorProps {
  isOpen: boolean;
  onClose: () => void;
}

/** All homes of the account. */
function HomeSelector({ isOpen, onClose }: HomeSelectorProps) {
  const dispatch = useDispatch();
  const homes = useSelector(getHomeItems);
  const currentHomeId = useSelector(getCurrentHomeId);
  const choose = (homeId: string) => {
    onClose();
    if (homeId !== currentHomeId) dispatch(switchHome({ homeId, shouldToggleSecurity: true }));
  };
  return (
    <Modal isModalOpen={isOpen} onDismiss={onClose} allowCloseByOverlayTap>
      <Modal.Title>{messages.chooseHome}</Modal.Title>
      {homes.map((home) => (
        <HomeSelectorItem
          key={home.id}
          home={home}
          isActive={home.id === currentHomeId}
          onPress={() => choose(home.id)}
        />
      ))}
    </Modal>
  );
}

/** Names the current home, and leads to the menu and to the other homes. */
export function HomeHeader() {
  const name = useHomeName(useSelector(getCurrentHomeId), useSelector(getCurrentHomeName));
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <View style={styles.header}>
      <NavigationMenuIcon a11yFocusOnMount additionalA11yLabel={CURRENT_SCREEN} />
      <View style={styles.centre}>
        <Touchable
          a11y={{
            label: name,
            hint: messages.chooseHome,
            role: "button",
            accessibilityState: { expanded: isChoosing },
          }}
          qa={[DASHBOARD_QA_HOME_SELECTOR]}
          {...opens("homes")}
          onPress={() => setIsChoosing(true)}
          style={styles.switcher}
        >
          <TextRegular4Center numberOfLines={useLines(1)} style={styles.name}>
            {name}
          </TextRegular4Center>
          <Icon type="ARROW_DOWN" size="SMALL" />
        </Touchable>
        <LastUpdated />
      </View>
      <View style={styles.end} />
      <HomeSelector isOpen={isChoosing} onClose={() => setIsChoosing(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    backgroundColor: theme.colors.white,
  },
  centre: { flex: 1, minWidth: 0, paddingVertical: size.ss2 },
  /** As wide as the way to the menu. */
  end: { width: size.ss10 },
  switcher: {
    minHeight: 32,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
  },
  name: { flexShrink: 1, minWidth: 0 },
  item: {
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    padding: size.ss4,
    borderRadius: size.br2,
  },
  activeItem: { backgroundColor: theme.colors.chalk },
  description: { flex: 1, minWidth: 0 },
});
