/** As much of Android's and React Native's Kotlin API, by package, as the compiled native code names. */
export const androidApi: Record<string, string> = {
  'android.app': 'open class Application : android.content.Context()',
  'android.bluetooth': `
    class BluetoothManager { val adapter: BluetoothAdapter? get() = null }
    class BluetoothAdapter {
      val state: Int get() = STATE_ON
      companion object {
        const val ACTION_STATE_CHANGED = ""
        const val EXTRA_STATE = ""
        const val ERROR = 0
        const val STATE_ON = 12
      }
    }`,
  'android.content': `
    abstract class BroadcastReceiver { abstract fun onReceive(context: Context, intent: Intent) }
    class Intent { fun getIntExtra(name: String, default: Int): Int = default }
    class IntentFilter(action: String)
    open class Context {
      val filesDir: java.io.File get() = java.io.File("")
      fun getSystemService(name: String): Any? = null
      fun registerReceiver(receiver: BroadcastReceiver?, filter: IntentFilter): Intent? = null
      fun unregisterReceiver(receiver: BroadcastReceiver) {}
      companion object { const val BLUETOOTH_SERVICE = "" }
    }`,
  'android.os': `
    open class Bundle
    object SystemClock { fun elapsedRealtime(): Long = 0 }`,
  'android.util': `
    object Log {
      fun i(tag: String, text: String): Int = 0
      fun e(tag: String, text: String, error: Throwable? = null): Int = 0
    }`,
  'androidx.annotation': 'annotation class Keep',
  'com.facebook.common.internal': 'annotation class DoNotStrip',
  'com.facebook.jni': 'class HybridData',
  'com.facebook.proguard.annotations': 'annotation class DoNotStrip',
  'com.facebook.react.bridge': 'open class ReactApplicationContext : android.content.Context()',
  'dalvik.annotation.optimization': 'annotation class FastNative',
  okhttp3: `
    class Cache
    class Request { val method: String get() = "" }
    class Response
    interface Call { fun isCanceled(): Boolean }
    fun interface Interceptor {
      fun intercept(chain: Chain): Response
      interface Chain {
        fun request(): Request
        fun call(): Call
        fun proceed(request: Request): Response
      }
    }
    class OkHttpClient {
      val cache: Cache? get() = null
      class Builder {
        fun cache(cache: Cache?): Builder = this
        fun addNetworkInterceptor(interceptor: Interceptor): Builder = this
        fun build(): OkHttpClient = OkHttpClient()
      }
    }`,
  'okhttp3.internal.http2': `
    enum class ErrorCode { REFUSED_STREAM }
    class ConnectionShutdownException : java.io.IOException()
    class StreamResetException(val errorCode: ErrorCode) : java.io.IOException()`,
};
