package velms.headphones

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val LOST = "lost"

/** Tells when headphones are pulled out or have gone out of reach, just before the loudspeaker takes over. */
class HeadphonesModule : Module() {
  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) = sendEvent(LOST)
  }

  override fun definition() = ModuleDefinition {
    Name("Headphones")

    Events(LOST)

    OnCreate {
      val becomingNoisy = IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY)
      appContext.reactContext?.registerReceiver(receiver, becomingNoisy)
    }

    OnDestroy {
      appContext.reactContext?.unregisterReceiver(receiver)
    }
  }
}
