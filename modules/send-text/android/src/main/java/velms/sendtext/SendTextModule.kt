package velms.sendtext

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Hands a text to one app. Expo's launcher of intents can name an app only with one of its classes. */
class SendTextModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SendText")

    Function("sendText") { text: String, packageName: String ->
      val intent = Intent(Intent.ACTION_SEND)
        .setType("text/plain")
        .setPackage(packageName)
        .putExtra(Intent.EXTRA_TEXT, text)
      appContext.throwingActivity.startActivity(intent)
    }
  }
}
