namespace Mirevo.Client.Render;

/// <summary>What belongs to a figure besides its looks: sizes, its place in shop and books, its voice, whom it greets.</summary>
[Authored]
public class ActorConfigData
{
    const string HeroVoice = "h0", AvatarVoice = "p001";

    static readonly Dictionary<string, int> _goName2Lvl = [];

    /// <summary>By star level.</summary>
    public ActorLvlConfig?[] LvlConfig = new ActorLvlConfig[3];

    /// <summary>Whether it has a special pose outside of battles.</summary>
    public bool ShowInPicSet;

    /// <summary>The special pose: world rotation in degrees, and scales by star level.</summary>
    public Vector3 Vector3Rat = new(0, -180, 0);
    public Vector3[] PicConfig = [Vector3.One, Vector3.One, Vector3.One];

    /// <summary>Its place in the shop of a battle. The height is in units of its own size.</summary>
    public float UiActorScale = 1;
    public float UiHeightOffset;
    public Vector3 UiRotOffset;

    /// <summary>Offset from its normal position outside of battles.</summary>
    public Vector3 OffXYZ;

    public ActorVoiceCfg[] ShowUpVoices = [];
    public ActorVoiceCfg[] WinVoices = [];
    public ActorCpCfg[] CpShow = [];

    /// <summary>The star level in the name of a model: 3 for "h001_c3", 0 for "h001".</summary>
    public static int GetLvlBySceneObjectName(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return 0;
        if (!_goName2Lvl.TryGetValue(name, out var level))
            _goName2Lvl[name] = level = ReadLevel(name.Split('_'));
        return level;
    }

    /// <param name="lvl">From 1; 0 for the last one.</param>
    public ActorLvlConfig GetLvlConfig(int lvl) =>
        LvlConfig.Length == 0 ? ActorLvlConfig.Default : LvlConfig[IndexOf(lvl, LvlConfig.Length)] ?? ActorLvlConfig.Default;

    /// <inheritdoc cref="GetLvlConfig"/>
    public Vector3 GetPicShowLvlConfig(int lvl) => PicConfig.Length == 0 ? Vector3.One : PicConfig[IndexOf(lvl, PicConfig.Length)];

    /// <summary>Key of a voice line for a victory; null for none.</summary>
    public string? GetRandomWinVoiceAudio(int randomVal) =>
        BeginsWith(WinVoices, AvatarVoice) || BeginsWith(WinVoices, HeroVoice) ? GetRandomAudio(WinVoices, randomVal) : null;

    /// <summary>Key of a voice line for its appearance; null for none. Heroes have only one.</summary>
    public string? GetRandomShowUpAudio(int randomVal) =>
        BeginsWith(ShowUpVoices, HeroVoice) ? ShowUpVoices[0].Audio
        : BeginsWith(ShowUpVoices, AvatarVoice) ? GetRandomAudio(ShowUpVoices, randomVal)
        : null;

    /// <summary>How it greets another piece; null for none.</summary>
    public ActorCpCfg? FindCp(int enemyID) => Array.Find(CpShow, show => show.cpChessID == enemyID);

    /// <summary>Sizes it for the shop by its third star level.</summary>
    public void FreshDefaultUIScale() =>
        UiActorScale = (LvlConfig[2] ?? ActorLvlConfig.Default).SceneScale * BattleConfig.Instance.ShopActorScale;

    static int ReadLevel(string[] parts)
    {
        if (parts[0].Length > 5)
            return parts[0][5] - '0';
        foreach (var part in parts.AsSpan(1))
            if (part is ['c' or 't', var digit])
                return digit - '0';
        return 0;
    }

    static int IndexOf(int level, int count) => level < 1 ? count - 1 : Math.Min(level, count) - 1;

    static bool BeginsWith(ActorVoiceCfg[] voices, string mark) =>
        voices.Length > 0 && voices[0].Audio.Contains(mark, StringComparison.OrdinalIgnoreCase);

    /// <summary>Only lines that exist in the language of the voices; empty for none.</summary>
    static string GetRandomAudio(ActorVoiceCfg[] voices, int randomVal)
    {
        var app = AudioManager.HasInstance ? AudioManager.Instance.GetCurrentLanguageAudioFileAppend() : "";
        ActorVoiceCfg[] known = [.. voices.Where(voice => voice.CheckSupport(app))];
        if (known.Length == 0)
            return "";
        var total = known.Sum(voice => voice.Weight);
        if (total < 1)
            return known[randomVal % known.Length].Audio;
        var rest = randomVal % total;
        foreach (var voice in known)
        {
            if (voice.Weight > rest)
                return voice.Audio;
            rest -= voice.Weight;
        }
        return known[^1].Audio;
    }
}
