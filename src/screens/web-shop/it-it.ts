/**
 * Italian texts of the web shop page, keyed by message id.
 */
export default {
  "web-shop.page": "Il tuo account web",
  "web-shop.not-opened": "Questa pagina non si apre.",
};
