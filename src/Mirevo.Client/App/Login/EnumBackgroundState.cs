namespace Mirevo.Client.App;

/// <summary>What lies behind the login screen, and what is about to.</summary>
public enum EnumBackgroundState
{
    video = 0,
    video_wait_slideshow = 1,
    slideshow = 2,
    slideshow_wait_video = 3,
}
