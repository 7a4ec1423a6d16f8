namespace Mirevo.Client.Battle;

/// <summary>A film in a list, with a picture out of it.</summary>
public class UIVideoItem : Component
{
    /// <summary>The moment to show, in seconds.</summary>
    const float Moment = 9;
    const int Width = 400, Height = 225;

    public RawImage imgPreview;
    public Text txtTitle;
    public VideoPlayer VP;

    VideoData? _data;

    /// <param name="data">Null for an empty place.</param>
    public void InitUI(VideoData? data)
    {
        Node.SetActive(data is not null);
        if (data is null || ReferenceEquals(_data, data))
            return;
        _data = data;
        txtTitle.Content = data.Title;
        VP.Address = data.VideoUrl;
        VP.Prepare();
    }

    public void OnClick() => UIPopupPlayVideo.PlayVideo(_data!);

    protected override void HookWake()
    {
        imgPreview.Texture = VP.Target = new Target(Width, Height, depth: false);
        VP.Prepared += () => VP.Time = Moment;
        VP.SeekDone += VP.Stop; // the picture stays
    }

    protected override void HookDestroy() => VP.Target.DestroyNow();
}
