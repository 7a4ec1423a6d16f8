namespace Mirevo.Client.App;

/// <summary>A picture of the publisher's platform.</summary>
public class NoticeTextureInfo
{
    /// <summary>A complete address or a path on the content network.</summary>
    public string PicUrl = "";

    public int noticeID;

    /// <summary>Higher ones come first.</summary>
    public int sort;

    public TEXTURE_SHOWTYPE textureType;
    public PICNOTICEJUMPTYPE skipType;

    /// <summary>The screen that a press opens.</summary>
    public string UIName = "";

    /// <summary>The page of that screen.</summary>
    public uint hierarchy;

    /// <summary>The web page that a press opens.</summary>
    public string skipPath = "";
}
