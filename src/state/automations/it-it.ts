export default {
  "actions.dark-attribute": "Quando è buio",
  "actions.light-dark-attribute": "Solo finché fuori c'è luce o è buio",
};
