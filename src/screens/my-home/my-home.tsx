/*
 * Shows the current home with its photo, the rows that change it, the list of homes, and the ways
 * to add or leave one. Rows open a dialog, push another screen or ask for confirmation before an
 * action, and flags from the store mark some of them as busy. Without a home the rows about it
 * drop out, a general title takes the place of an empty name and the dialog for adding starts
 * open.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Cell } from "@/components/cell/cell";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { HomeList } from "@/parts/navigation-menu/home-list";
import { BlurImage } from "@/parts/pictures/header-image";
import { showDialog } from "@/phone/dialogs";
import { getHomeManagementKey } from "@/state/app-menu/selectors";
import { getIsHeatingCostCalculatorOn } from "@/state/feature-flags/selectors";
import { leaveHome } from "@/state/homes/actions";
import { getMayLeave } from "@/state/homes/may-leave";
import {
  getCurrentHome,
  getHasNoHome,
  getIsAdding,
  getIsLeaving,
  getIsUploadingPicture,
} from "@/state/homes/selectors";
import { useHomeName } from "@/state/homes/use-home-name";
import { getHasHeating } from "@/state/products/zone-selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ChangeHomePhotoActionSheet } from "./change-home-photo";
import {
  Container,
  HeaderWrapper,
  HomeImage,
  ImageWrapper,
  MenuWrapper,
  PHOTO_HEIGHT,
  SwoosWrapper,
} from "./header-band";
import { AddHome, RenameHome } from "./home-name";
import messages from "./messages";

interface RowProps {
  text: MessageDescriptor;
  icon: IconType;
  /** The right that it takes. Without one, everybody may do it. */
  permission?: string;
  /** What it last asked for is under way. */
  isBusy?: boolean;
  onPress: () => void;
}

/**
 * While busy, the cell is disabled and a spinner takes the arrow's place, so that the same request
 * isn't started again from the row.
 */
const Row = ({ text, icon, permission, isBusy = false, onPress }: RowProps) => (
  <View>
    <PermissionsAwareFeature permission={permission}>
      <Cell
        onPress={onPress}
        isDisabled={isBusy}
        a11yMessage={text}
        a11yHint={a11yMessages.a11yDoubleTapOpen}
      >
        <Cell.Icon type={icon} paddingRight />
        <Cell.Text text={text} withIcon />
        {isBusy ? (
          <IndeterminateCircularIndicator size={24} thickness={2} color={theme.colors.slate} />
        ) : (
          <Cell.Icon type="FORWARD" />
        )}
      </Cell>
    </PermissionsAwareFeature>
  </View>
);

type Home = NonNullable<ReturnType<typeof getCurrentHome>>;

/** What can be changed about the home itself. */
function HomeRows({ home }: { home: Home }) {
  // One right covers both the name and the photo; the other rows here pass none.
  const management = useSelector(getHomeManagementKey);
  const hasHeating = useSelector(getHasHeating);
  // The selector must stand to the left of &&. On the right it would be skipped without heating,
  // and React needs the same hooks on each render.
  const hasTariff = useSelector(getIsHeatingCostCalculatorOn) && hasHeating;
  const name = useModalVisible(false);
  const photo = useModalVisible(false);
  return (
    <>
      <Row text={messages.renameHome} icon="EDIT" permission={management} onPress={name.open} />
      <Row
        text={messages.changePhoto}
        icon="PHOTO"
        permission={management}
        isBusy={useSelector(getIsUploadingPicture)}
        onPress={photo.open}
      />
      <Row
        text={messages.homeProfile}
        icon="HOME"
        onPress={() => void corvelNavigate.push(screenIds.homeProfile)}
      />
      {hasTariff && (
        <Row
          text={messages.gasTariff}
          icon="HEATING"
          onPress={() => void corvelNavigate.push(screenIds.hctGasTariffInfo)}
        />
      )}
      <RenameHome home={home} isOpen={name.isVisible} onClose={name.close} />
      <ChangeHomePhotoActionSheet isVisible={photo.isVisible} closeActionSheet={photo.close} />
    </>
  );
}

/**
 * The place of the leave button in the list below, with which the dialog's answer is compared.
 * Whoever reorders the buttons has to change this too, or the wrong one would confirm.
 */
const LEAVE = 1;

async function confirmLeaving(): Promise<boolean> {
  const buttons = [formatMessage(messages.cancel), formatMessage(messages.leave)];
  const title = formatMessage(messages.leaveHome);
  const message = formatMessage(messages.confirmLeave);
  // An answer other than 1, such as 0 for the cancel button, counts as a no.
  return (await showDialog({ title, message, buttons, destructive: LEAVE })) === LEAVE;
}

function LeaveHome({ homeId }: { homeId: string }) {
  const dispatch = useDispatch();
  // The homeId is that of the render in which the row was pressed. If the current home changes
  // while the question is open, the action still concerns the home that the user was asked about.
  const leave = async () => {
    if (!(await confirmLeaving())) return;
    // There may be no other home to go to.
    dispatch(leaveHome({ homeId, completed: () => void corvelNavigate.popToRoot() }));
  };
  return (
    <Row text={messages.leaveHome} icon="DOOR_BACK" isBusy={useSelector(getIsLeaving)} onPress={leave} />
  );
}

/** The current home, and the way to the others. */
export function MyHome() {
  const home = useSelector(getCurrentHome);
  const mayLeave = useSelector(getMayLeave);
  // Whoever has no home has come to add one.
  const { isVisible, open, close } = useModalVisible(useSelector(getHasNoHome));
  // Without a home or a photo the url is undefined: the band then shows its plain dark background,
  // and the circle gets no image.
  const { url, etag } = home?.homePicture ?? {};
  // A hook can't be skipped when there is no home, hence the empty strings. HomeRows gets this
  // name in place of the stored one, so the rename dialog starts from what the heading shows.
  const name = useHomeName(home?.id ?? "", home?.name ?? "");
  // No early return may come before this, since the row for adding calls useSelector within the
  // JSX and would then miss its turn.
  return (
    <Container>
      <View>
        <ImageWrapper>
          {Boolean(url) && <BlurImage uri={url} etag={etag} style={styles.photo} />}
        </ImageWrapper>
        <HeaderWrapper>
          <Header title={messages.manageHomeTitle} transparent light hideSettings a11yFocusOnTitle />
          <Alert />
        </HeaderWrapper>
        <SwoosWrapper>
          <HomeImage imageUrl={url} etag={etag} name={name} />
        </SwoosWrapper>
      </View>
      <ScrollView style={styles.scroll}>
        <MenuWrapper>
          <WidthContainer>
            <TextMedium5Center role="heading" style={styles.name}>
              {name || messages.title}
            </TextMedium5Center>
            {home && <HomeRows home={{ ...home, name }} />}
            <CellSectionTitle>{messages.changeOrAdd}</CellSectionTitle>
            <View style={styles.homes}>
              <HomeList />
            </View>
            <Row text={messages.addNewHome} icon="PLUS" isBusy={useSelector(getIsAdding)} onPress={open} />
            {home && mayLeave && <LeaveHome homeId={home.id} />}
          </WidthContainer>
        </MenuWrapper>
      </ScrollView>
      <AddHome isOpen={isVisible} onClose={close} />
    </Container>
  );
}
/** It stands on the dark band. */
MyHome.options = { statusBar: { style: "light" } } as const;

/**
 * The negative margin of scroll lifts it by PHOTO_HEIGHT, the height of SwoosWrapper, and
 * MenuWrapper pushes the content down again by 240 less the header's height. That leaves the photo
 * in view until the content scrolls over it, so a change to one offset has to take the other into
 * account.
 */
const styles = StyleSheet.create({
  photo: { height: "100%" },
  /** What scrolls up goes over the photo. */
  scroll: { flex: 1, minHeight: 0, marginTop: -PHOTO_HEIGHT },
  /** In line with the other rows. */
  homes: { paddingHorizontal: size.ss4 },
  name: { paddingHorizontal: size.ss8, paddingBottom: size.ss6 },
});
