package com.varantis.bluetoothstate

import android.bluetooth.BluetoothAdapter
import android.bluetooth.BluetoothManager
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val ON_CHANGE = "onChange"

/** Whether the phone's Bluetooth is switched on. Reading it needs no permission from Android 12 on. */
class BluetoothStateModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val adapter: BluetoothAdapter?
    get() = (context.getSystemService(Context.BLUETOOTH_SERVICE) as? BluetoothManager)?.adapter

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      val state = intent.getIntExtra(BluetoothAdapter.EXTRA_STATE, BluetoothAdapter.ERROR)
      sendEvent(ON_CHANGE, mapOf("isOn" to (state == BluetoothAdapter.STATE_ON)))
    }
  }

  override fun definition() = ModuleDefinition {
    Name("BluetoothState")

    Events(ON_CHANGE)

    AsyncFunction("isOn") { adapter?.state == BluetoothAdapter.STATE_ON }

    // Only the system sends this broadcast, so the receiver needs no "exported" flag.
    OnStartObserving(ON_CHANGE) {
      context.registerReceiver(receiver, IntentFilter(BluetoothAdapter.ACTION_STATE_CHANGED))
    }

    OnStopObserving(ON_CHANGE) { context.unregisterReceiver(receiver) }
  }
}
