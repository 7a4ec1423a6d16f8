namespace Mirevo.Client.Config;

/// <summary>An effect with its sound.</summary>
public class PlayEffectConfig
{
    public string Res = "";

    /// <summary>Seconds.</summary>
    public float EffectTime = 2;

    /// <summary>Follows the figure.</summary>
    public bool Attach;

    public EffectAttachPos AttachPos;
    public EffectScaleMode Scale;
    public string AudioRes = "";
    public uint SkinId;

    public string SkinRes => SkinUtility.GetSkinnedResPath(Res, SkinId);

    public string AudioSkinRes => SkinUtility.GetSkinnedResPath(AudioRes, SkinId);

    /// <summary>There is something to see or to hear.</summary>
    public bool Valid => !string.IsNullOrEmpty(Res) || !string.IsNullOrEmpty(AudioRes);
}
