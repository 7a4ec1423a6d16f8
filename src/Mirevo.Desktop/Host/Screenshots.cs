namespace Mirevo.Desktop;

/// <summary>Takes a screenshot with F12.</summary>
sealed class Screenshots : IDisposable
{
    readonly DesktopHost host;
    Task<string>? saving;

    public Screenshots(DesktopHost host)
    {
        this.host = host;
        Frame.On(FrameStep.Captures, Look);
    }

    public void Dispose() => Frame.Off(FrameStep.Captures, Look);

    void Look()
    {
        if (saving is { IsCompleted: true })
            Tell(saving);
        else if (saving == null && Input.WasPressed(KeyCode.F12))
        {
            var picture = Screen.Capture();
            saving = Task.Run(() => Pictures.Keep(picture.ToPng())); // encoding takes longer than a frame
        }
    }

    void Tell(Task<string> saved)
    {
        saving = null;
        if (saved.Exception is { } fault)
        {
            Log.Error($"The screenshot could not be saved: {fault.InnerException!.Message}");
            return;
        }
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareScreenShot))
            UIPopupTips.ShowLocalized("Host_PictureKept");
        host.Post("OpenShareUI", saved.Result);
    }
}
