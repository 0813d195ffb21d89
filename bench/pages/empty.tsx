import { createRoot } from "react-dom/client";
import { Text, View } from "react-native";

/** The least that a page drawn by the same libraries can be. */
const page = document.getElementById("root");
if (page) {
  createRoot(page).render(
    <View>
      <Text testID="ready">Ready</Text>
    </View>,
  );
}
