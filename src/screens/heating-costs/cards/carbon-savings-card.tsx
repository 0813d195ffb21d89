import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { PictureView } from "@/components/cached-image/picture-view";
import { Cell } from "@/components/cell/cell";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { isIos } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { getCarbonSavingsData } from "@/state/carbon-savings/actions";
import { getAreSavingsKnown, getCarbonSavings, getPersonalSavings } from "@/state/carbon-savings/selectors";
import { SCREEN_NAME, trackingEvents } from "@/state/carbon-savings/tracking";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { TextBold3, TextMedium4, TextRegular2, TextRegular3, TextRegular8 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import background from "./carbon-card.svg";
import { CardBox } from "./card-box";
import { carbonCardMessages as messages } from "./messages";

const UNIT = "kg";
const NOT_KNOWN = "--";

/** How much carbon the home has saved. */
export function CarbonSavingsCard({ isVisible }: { isVisible: boolean }) {
  const dispatch = useDispatch();
  const { kgco2e } = useStored(getPersonalSavings);
  const isKnown = useSelector(getAreSavingsKnown);
  const amount = isKnown ? [`${kgco2e} ${UNIT}`] : [];
  const { hasFailed } = useSelector(getCarbonSavings);
  const read = () => {
    if (isVisible) dispatch(getCarbonSavingsData());
  };
  useFresh(read, { subject: `${isVisible}`, failure: hasFailed });
  const open = () => {
    dispatch(trackAction(SCREEN_NAME, trackingEvents.TAP_CARBON_SAVINGS));
    void corvelNavigate.push(screenIds.hctCarbonSavings);
  };
  const Description = isIos() ? TextRegular3 : TextRegular2;
  return (
    <CardBox>
      <TouchableArea
        onPress={open}
        a11y={{ label: [...amount, messages.co2Saved, messages.description], role: "button" }}
        qaName="carbon-savings-card"
        style={styles.card}
      >
        <PictureView source={background} resizeMode="cover" style={styles.picture} />
        <Cell
          accessible={false}
          hasKeyline={false}
          noHorizontalPadding
          noVerticalPadding
          isTransparent
          height={80}
        >
          <View style={styles.figure}>
            <View style={styles.amount}>
              <TextRegular8 allowResize={false} style={styles.number}>
                {isKnown ? kgco2e : NOT_KNOWN}
              </TextRegular8>
              <TextMedium4 style={styles.text}>{UNIT}</TextMedium4>
            </View>
            <TextBold3 numberOfLines={1} style={styles.text}>
              {messages.co2Saved}
            </TextBold3>
          </View>
          <View style={styles.arrow}>
            <Icon type="FORWARD" colour={theme.colors.white} strokeWidth={2} />
          </View>
        </Cell>
        <Description style={styles.text}>{messages.description}</Description>
      </TouchableArea>
    </CardBox>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 140,
    paddingVertical: size.ss5,
    paddingHorizontal: size.ss6,
    borderRadius: size.br1,
    overflow: "hidden",
  },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
  figure: { maxWidth: "80%" },
  amount: { minHeight: 55, flexDirection: "row", alignItems: "flex-end", gap: size.ss2 },
  number: { color: theme.colors.white, lineHeight: 62 },
  text: { color: theme.colors.white },
  arrow: { marginLeft: "auto" },
});
