package com.varantis.steadyclock

import android.os.SystemClock
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The time since the phone was switched on. Nobody can set it, and unlike JavaScript's own it goes on during sleep. */
class SteadyClockModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SteadyClock")

    Function("now") { SystemClock.elapsedRealtime().toDouble() }
  }
}
