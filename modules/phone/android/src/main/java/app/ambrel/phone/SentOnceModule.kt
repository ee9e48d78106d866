package app.ambrel.phone

import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Lets no POST and no PATCH of the app reach the service twice without its knowing. */
class SentOnceModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SentOnce")

    OnCreate {
      NetworkingModule.setCustomClientBuilder { it.addInterceptor(SendOnce(it.build().connectionPool)) }
    }
  }
}
