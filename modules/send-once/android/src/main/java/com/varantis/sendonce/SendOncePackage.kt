package com.varantis.sendonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package

/** The build finds this class by the end of its name, and the app's start calls it before JavaScript runs. */
class SendOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(Start())
}

private class Start : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    // React Native's own, which the clients share: each writing to the same folder by itself would damage it.
    val cache by lazy { OkHttpClientProvider.createClientBuilder(application).build().cache }
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().cache(cache).addNetworkInterceptor(SendOnce).build()
    }
  }
}
