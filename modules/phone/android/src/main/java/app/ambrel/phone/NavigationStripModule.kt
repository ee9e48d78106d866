package app.ambrel.phone

import android.os.Build
import androidx.core.view.WindowCompat
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Gives the strip behind the phone's navigation buttons the look of the app. Android chooses it once, when the app starts, and
 * by the phone's own look.
 */
class NavigationStripModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("NavigationStrip")

    AsyncFunction("setDark") { isDark: Boolean ->
      val window = appContext.currentActivity?.window ?: return@AsyncFunction
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) { // later phones choose the colour by the line below
        window.navigationBarColor = if (isDark) DARK else LIGHT
      }
      WindowCompat.getInsetsController(window, window.decorView).isAppearanceLightNavigationBars = !isDark
    }.runOnQueue(Queues.MAIN)
  }

  private companion object {
    const val LIGHT = 0xe6ffffff.toInt()
    const val DARK = 0x801b1b1b.toInt()
  }
}
