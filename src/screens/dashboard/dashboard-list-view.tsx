import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { refreshNodes } from "@/state/hub/actions";
import { getHasRefreshError } from "@/state/hub/selectors";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { dashboardMessages } from "./messages";
import { ProductBlock } from "./product-blocks";

/** The home's products, or why there are none. */
export function DashboardListView() {
  const dispatch = useDispatch();
  const products = useSelector(getProductItems);
  const isLoaded = useSelector(getProductsIsLoaded);
  const hasError = useSelector(getHasRefreshError);

  if (products.length > 0) {
    return (
      <View style={styles.list}>
        {products.map((product) => (
          <ProductBlock key={product.id} product={product} />
        ))}
      </View>
    );
  }
  if (isLoaded) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{dashboardMessages.empty}</TextRegular3Center>
      </View>
    );
  }
  if (hasError) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{dashboardMessages.notLoaded}</TextRegular3Center>
        <Button message={dashboardMessages.tryAgain} onPress={() => dispatch(refreshNodes())} />
      </View>
    );
  }
  return (
    <View style={styles.notice} role="progressbar" aria-label={formatMessage(dashboardMessages.loading)}>
      <IndeterminateCircularIndicator size={size.ss10} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: size.ss5 },
  notice: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: size.ss8 },
});
