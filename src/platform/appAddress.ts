/** The apps that we send her to ourselves: the stores and the messenger that she links. */
export const APP_ADDRESS = /^(https?|market|rustore|itms-apps|tg):\/\//i;
