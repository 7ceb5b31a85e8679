type NativeObject = PlusAndroidInstanceObject | PlusAndroidClassObject | string

interface AndroidCalls {
  invoke<T>(target: NativeObject, method: string, ...values: unknown[]): T
}

/** Calls a method of an Android object, or a static one of a class given by name. */
export function callAndroid<T = NativeObject>(target: NativeObject, method: string, ...values: unknown[]): T {
  return (plus.android as unknown as AndroidCalls).invoke<T>(target, method, ...values)
}

/** Asks the user for an Android permission, unless he has answered before. */
export function androidPermission(name: string): Promise<boolean> {
  return new Promise((resolve) =>
    plus.android.requestPermissions(
      [name],
      ({ granted = [] }: { granted?: string[] }) => resolve(granted.includes(name)),
      () => resolve(false),
    ),
  )
}
