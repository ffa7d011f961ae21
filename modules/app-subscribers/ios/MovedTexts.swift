import ExpoModulesCore

/**
 A double tap of VoiceOver on a text goes to where React Native has first seen it on the screen, and so, after a
 scroll, to whatever stands there by then. The point has to be asked for anew.
 */
public class MovedTexts: ExpoAppDelegateSubscriber {
  public func subscriberDidRegister() {
    let getActivationPoint: @convention(block) (UIAccessibilityElement) -> CGPoint = { text in
      CGPoint(x: text.accessibilityFrame.minX + 1, y: text.accessibilityFrame.minY + 1)
    }
    class_addMethod(
      NSClassFromString("RCTAccessibilityElement"),
      NSSelectorFromString("accessibilityActivationPoint"),
      imp_implementationWithBlock(getActivationPoint),
      "{CGPoint=dd}@:"
    )
  }
}
