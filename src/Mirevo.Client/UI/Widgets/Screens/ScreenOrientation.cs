/*
 * Names the screen orientations and sorts them into landscape and portrait. Unknown and
 * AutoRotation are neither, so a false IsLandscape doesn't mean portrait.
 */
namespace Mirevo.Client.UI;

/// <summary>Orientation of the screen. Templates store the numbers.</summary>
public enum ScreenOrientation { Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight, AutoRotation }

static class ScreenOrientationExt
{
    public static bool IsLandscape(this ScreenOrientation orientation) =>
        orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    public static bool IsPortrait(this ScreenOrientation orientation) =>
        orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
}
