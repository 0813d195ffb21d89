/*
 * Renders a modal that invites the user to put lights into groups, with a drawn picture, a text
 * and two buttons. Whether it shows depends solely on a flag in the Redux store, so the component
 * keeps no state of its own. Both buttons and the modal's own close request end by dispatching
 * false for that flag, and the main button starts the navigation to the groups screen before that.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { HeroScreen } from "@/components/hero/hero-screen";
import { TextContent } from "@/components/hero/text-content";
import { Modal } from "@/components/modal/modal";
import { ContentBox, CtaBox } from "@/components/text/content-styles";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { groupsMessages } from "@/parts/groups/messages";
import { redirectToPostinstallGroups } from "@/state/dashboard/actions";
import { getIsRedirectingToPostinstallGroups } from "@/state/dashboard/selectors";
import { defineMessages } from "@/texts/messages";
import { size, theme } from "@/theme/theme";

/**
 * The title and text serve twice below, once as visible text and once as the spoken message, so a
 * change here alters both.
 */
const messages = defineMessages({
  title: { id: "groups.post-install.title", defaultMessage: "Group your lights" },
  createGroupText: {
    id: "groups.post-install.text",
    defaultMessage: "You have several lights now. Put those of one room into a group to control them as one.",
  },
  notNow: { id: "groups.post-install.not-now", defaultMessage: "Not now" },
});

const Picture = () => (
  <View style={styles.picture} aria-hidden>
    <Icon type="LIGHT" size="XXLARGE" colour={theme.colors.graphite} />
    <Icon type="LIGHT_GROUP" size="XXLARGE" colour={theme.colors.sapphire} />
    <Icon type="LIGHT" size="XXLARGE" colour={theme.colors.graphite} />
  </View>
);

/** Offers to group the lights of a home that has just got new ones. */
export function PostinstallGroups() {
  // The component can stay mounted all the time, because the modal gets its visibility from the
  // selector.
  const dispatch = useDispatch();
  const isOffered = useSelector(getIsRedirectingToPostinstallGroups);
  // Shared by the "not now" button, the modal's close request and openGroups, so that each way out
  // dispatches the same action.
  const end = () => dispatch(redirectToPostinstallGroups(false));
  const openGroups = () => {
    // The push isn't awaited: the offer is ended right after the navigation has been started,
    // whatever becomes of it.
    void corvelNavigate.push(screenIds.groups);
    end();
  };
  return (
    <Modal visible={isOffered} onRequestClose={end}>
      <HeroScreen heroChildren={<Picture />} tabletPortraitHeight={760} tabletLandscapeHeight={560}>
        <ContentBox grow collapse fullWidth>
          <View style={styles.texts}>
            <TextContent
              title={messages.title}
              body={[messages.createGroupText]}
              a11yMessage={[messages.title, messages.createGroupText]}
              a11yFocusOnTitle
            />
          </View>
          <CtaBox>
            <Button message={groupsMessages.createGroupButton} onPress={openGroups} hasNoMargin />
            <Button.Flat message={messages.notNow} onPress={end} hasNoMargin />
          </CtaBox>
        </ContentBox>
      </HeroScreen>
    </Modal>
  );
}

const styles = StyleSheet.create({
  picture: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: size.ss6 },
  texts: { flexGrow: 1, paddingTop: size.ss8, paddingHorizontal: size.ss8 },
});
