namespace Mirevo.Client.App;

/// <summary>The background of the login screen. The "wait" states are about to change to the other kind.</summary>
public enum EnumBackgroundState
{
    video = 0,
    video_wait_slideshow = 1,
    slideshow = 2,
    slideshow_wait_video = 3,
}
