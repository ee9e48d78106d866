interface StoreLinks {
  appStoreUrl: string;
  googlePlayUrl: string;
  ruStoreUrl: string;
  apkUrl: string;
  websiteUrl: string;
}

/** Where a user updates the app, by the place that it was installed from. */
export function pickStoreUrl({ dto, source }: { dto: StoreLinks; source: string }): string {
  switch (source) {
    case 'appstore':
      return dto.appStoreUrl;
    case 'googleplay':
      return dto.googlePlayUrl;
    case 'rustore':
      return dto.ruStoreUrl;
    case 'apk':
      return dto.apkUrl;
    default:
      return dto.websiteUrl;
  }
}
