namespace Mirevo.Client.Social;

/// <summary>Notices of the publisher's platform and of the content network.</summary>
public partial class NoticeManager
{
    const string PublisherKey = "IsOrskChannel";
    const float PublisherInterval = 60_000;

    /// <summary>Pictures of the publisher's platform.</summary>
    public List<NoticeTextureInfo> _noticeTextureList { get; } = [];

    public void InitOrskNotice()
    {
        if (!OrskParam.IsOrskChannel || !Util.OperateCD.IsOperate(PublisherKey, PublisherInterval))
            return;
        _publisher.Clear();
        foreach (var notice in PublisherNotices.Read(Ask(Boot.NoticeAfterLogin), isBeforeLogin: false))
            _publisher.Put(notice);
        NotifyDataChange();
    }

    public void InitOrskTextureNotice()
    {
        if (!OrskParam.IsOrskChannel)
            return;
        _noticeTextureList.Clear();
        foreach (var scene in (ReadOnlySpan<string>)[Boot.NoticeLoading, Boot.NoticeFaceing])
            _noticeTextureList.AddRange(PublisherNotices.ReadPictures(Ask(scene), (uint)PlatformBridge.Instance.CurrentChannelId));
        foreach (var picture in _noticeTextureList)
            UINetImage.CheckFixedCDNFileInLocal(picture.PicUrl, bDown: true); // a greeting waits until its picture is here
    }

    /// <summary>Marquees of the publisher's platform.</summary>
    public List<CSDTMarqueeItem> GetAllMarqueeList() =>
        OrskParam.IsOrskChannel ? PublisherNotices.ReadMarquees(Ask(Boot.NoticeRolling)) : [];

    /// <summary>Any picture for the loading screen; empty without one.</summary>
    public string GetLoadingTextureList()
    {
        var pictures = _noticeTextureList.FindAll(static picture => picture.textureType == TEXTURE_SHOWTYPE.TEXTURE_LOADING);
        return pictures.Count == 0 ? "" : pictures[Random.Shared.Next(pictures.Count)].PicUrl;
    }

    static string Ask(string scene) => PlatformBridge.Instance.GetAllTypeNoticeData(scene);
}
