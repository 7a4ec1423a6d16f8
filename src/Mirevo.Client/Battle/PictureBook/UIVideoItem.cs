namespace Mirevo.Client.Battle;

/// <summary>A row in the list of tutorial videos.</summary>
public class UIVideoItem : UILinkAuto<UIVideoItem>
{
    public Image? imgPreview;
    public TextGraphic? txtTitle;
    VideoData? _data;

    public void InitUI(VideoData? data)
    {
        if (ReferenceEquals(_data, data))
            return;
        _data = data;
        if (data is null)
            return;
        if (txtTitle != null)
            txtTitle.Content = data.Title;
        if (imgPreview != null)
            imgPreview.Sprite = PicDownloadMgr.Instance.GetUrlSprite(data.PreviewUrl, data.PreviewLocalPath, false, null);
    }

    public void OnClick()
    {
        if (_data is not null)
            UIPopupPlayVideo.PlayVideo(_data, b4GConfim: true);
    }
}
