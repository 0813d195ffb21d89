export default {
  "web-shop.page": "Il tuo account web",
};
