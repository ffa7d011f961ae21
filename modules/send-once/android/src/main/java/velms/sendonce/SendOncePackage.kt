package velms.sendonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import okhttp3.Interceptor
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.Response
import okio.Buffer
import okio.BufferedSink

/**
 * When a connection breaks, Android's network library sends a request again by itself. The server may have read the
 * first one, and a member would pay twice. A body that can be written only once keeps the library from that: the app
 * hears that the answer is lost, and finds out what came of it.
 */
class SendOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context?): List<ApplicationLifecycleListener> =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application?) =
        NetworkingModule.setCustomClientBuilder(CustomClientBuilder { it.addInterceptor(SendOnce) })
    })
}

private object SendOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body
    // A file may go out again: nobody is charged for one that the server has twice.
    if (body?.contentType()?.subtype != "json" || isQuery(request, body)) return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }

  /** What GraphQL only reads is posted, too. */
  private fun isQuery(request: Request, body: RequestBody) =
    request.url.encodedPath.endsWith("/graphql") && "mutation" !in Buffer().also(body::writeTo).readUtf8()
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}
