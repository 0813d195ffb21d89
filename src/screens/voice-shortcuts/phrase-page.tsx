import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { HeroCover } from "@/components/hero/hero-frame";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { size } from "@/theme/theme";
import picture from "./siri-shortcuts-graphic.svg";

interface PhrasePageProps {
  children: ReactNode;
  /** Stays at the bottom edge. */
  bottom: ReactNode;
}

/** What a phrase is good for, and the button that records it. */
export const PhrasePage = ({ children, bottom }: PhrasePageProps) => (
  <ResponsiveContainer before={<Alert />}>
    <ScrollView style={styles.page}>
      <WidthContainer>
        <View style={styles.picture}>
          <HeroCover coverImage={picture} isShort isRounded hasMask={false} minHeight={HERO_HEIGHT} />
        </View>
        <View style={styles.texts}>{children}</View>
      </WidthContainer>
    </ScrollView>
    <WidthContainer style={styles.bottom}>{bottom}</WidthContainer>
  </ResponsiveContainer>
);

const HERO_HEIGHT = 150;
/** On a wider page the picture would lose its top and bottom. */
const WIDEST_HERO = 430;

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { alignSelf: "center", width: "100%", maxWidth: WIDEST_HERO },
  texts: { padding: size.ss8 },
  bottom: { gap: size.ss5, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
});
