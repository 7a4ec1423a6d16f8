namespace Mirevo.Client.Popups;

public static class UIPopupPlayVideo
{
    /// <summary>A film is being shown.</summary>
    [Pending]
    public static bool HasInstance => false;

    /// <summary>Plays a film. Until it can, the film counts as finished at once, so that nobody waits for it.</summary>
    [Pending]
    public static void PlayVideo(string url, bool onlySkip, Action? finishCallback, Action? errorCallback, bool isSkipTips = false, Action? startCallback = null) =>
        finishCallback?.Invoke();

    /// <param name="b4GConfim">Asks first on mobile data.</param>
    [Pending]
    public static void PlayVideo(VideoData data, bool b4GConfim) { }

    [Pending]
    public static void DestroyInstance() { }
}
