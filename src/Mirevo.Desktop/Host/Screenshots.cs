namespace Mirevo.Desktop;

/// <summary>Takes a screenshot with F12.</summary>
sealed class Screenshots : IDisposable
{
    readonly DesktopHost _host;
    Task<string>? _saving;

    public Screenshots(DesktopHost host)
    {
        _host = host;
        Frame.On(FrameStep.Captures, Look);
    }

    public void Dispose() => Frame.Off(FrameStep.Captures, Look);

    void Look()
    {
        if (_saving is { IsCompleted: true })
            Tell(_saving);
        else if (_saving == null && Input.WasPressed(KeyCode.F12))
        {
            var picture = Screen.Capture();
            _saving = Task.Run(() => Pictures.Keep(picture.ToPng())); // encoding takes longer than a frame
        }
    }

    void Tell(Task<string> saved)
    {
        _saving = null;
        if (saved.Exception is { } fault)
        {
            Log.Error($"The screenshot could not be saved: {fault.InnerException!.Message}");
            return;
        }
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareScreenShot))
            UIPopupTips.ShowLocalized("Host_PictureKept");
        _host.Post("OpenShareUI", saved.Result);
    }
}
