import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_HOME_MANAGEMENT } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import { useClosable } from "@/components/permissions/closable";
import { permissionMessages } from "@/components/permissions/permissions-aware-feature";
import { ContentScrollView } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getHomeProfileRequest } from "@/state/home-profile/actions";
import { type HomeProfilePageType, pageTypes } from "@/state/home-profile/page-types";
import {
  getHasHomeProfileFailed,
  getHomeProfileData,
  getIsHomeProfileRead,
} from "@/state/home-profile/selectors";
import { getIsOpen } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";
import { PageWrapper } from "./page-wrapper";
import { getHeldChoice, questions } from "./questions";

function Answer({ pageType }: { pageType: HomeProfilePageType }) {
  const { title, icon, field, translate } = questions[pageType];
  const stored = useSelector(getHomeProfileData)[field];
  const answer = translate(getHeldChoice(pageType, stored));
  const mayChange = useStored(getIsOpen, HOME_HOME_MANAGEMENT);
  const { onPress, hint, style } = useClosable(mayChange ? undefined : permissionMessages.noRight, {
    onPress: () => void corvelNavigate.push(screenIds.homeProfileSettingsUpdateSetting, { pageType }),
    hint: a11yMessages.a11yDoubleTapAccess,
  });
  return (
    <View style={style}>
      <Cell height={80} onPress={onPress} a11yMessage={answer ? [title, answer] : title} a11yHint={hint}>
        <Cell.Icon type={icon} paddingRight />
        <Cell.Text text={title} subtext={answer} withIcon />
        <Cell.Icon type="FORWARD" />
      </Cell>
    </View>
  );
}

/** What the household has told of its home. */
export function HomeProfileSettings() {
  const dispatch = useDispatch();
  return (
    <PageWrapper title={messages.title}>
      <ContentScrollView>
        <View style={styles.texts}>
          <TextMedium5 role="heading">{messages.contentTitle}</TextMedium5>
          <TextRegular2>{messages.contentDescription}</TextRegular2>
        </View>
        <HeldFirst
          isHeld={useSelector(getIsHomeProfileRead)}
          hasFailed={useSelector(getHasHomeProfileFailed)}
          read={() => void dispatch(getHomeProfileRequest())}
          failure={messages.notRead}
        >
          {pageTypes.map((pageType) => (
            <Answer key={pageType} pageType={pageType} />
          ))}
        </HeldFirst>
      </ContentScrollView>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({ texts: { padding: size.ss8, gap: size.ss4 } });
