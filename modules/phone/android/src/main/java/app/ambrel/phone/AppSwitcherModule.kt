package app.ambrel.phone

import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Says whether the phone may show the app's last picture among the open apps. */
class AppSwitcherModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("AppSwitcher")

    AsyncFunction("setHidden") { isHidden: Boolean ->
      val activity = appContext.currentActivity ?: return@AsyncFunction
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
        activity.setRecentsScreenshotEnabled(!isHidden)
      } else if (isHidden) {
        activity.window.addFlags(FLAG_SECURE) // older phones know only this, which also refuses screenshots
      } else {
        activity.window.clearFlags(FLAG_SECURE)
      }
    }.runOnQueue(Queues.MAIN)
  }
}
