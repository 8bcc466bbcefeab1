package com.varantis.sendonce

import java.io.IOException
import java.net.ProtocolException
import okhttp3.Interceptor
import okhttp3.Response
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/**
 * When a connection breaks before the answer, OkHttp sends the request again by itself. The server may have carried it
 * out by then, and the app would hear of the second alone: "expired", of a bet that the first has placed. So what may
 * change something fails here instead, and the app finds out what became of it. Failures to connect don't come by here.
 */
internal object SendOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    try {
      return chain.proceed(request)
    } catch (error: IOException) {
      val mayRepeat = request.method == "GET" || request.method == "HEAD" || isUnseen(error)
      if (mayRepeat || chain.call().isCanceled()) throw error
      // After one of these OkHttp gives up.
      throw ProtocolException(error.message).apply { initCause(error) }
    }
  }

  /** The server was closing the connection, and has not looked at the request. */
  private fun isUnseen(error: IOException) =
    error is ConnectionShutdownException ||
      (error is StreamResetException && error.errorCode == ErrorCode.REFUSED_STREAM)
}
