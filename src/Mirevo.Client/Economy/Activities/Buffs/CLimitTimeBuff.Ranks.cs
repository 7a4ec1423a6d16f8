namespace Mirevo.Client.Economy;

/// <summary>For which modes and ranks it counts.</summary>
public partial class CLimitTimeBuff
{
    /// <summary>The lowest and the highest rank; null for all.</summary>
    public (uint Low, uint High)? Ranks => (Ref?.TakeEffectRank ?? "").Split(',') is [var low, var high]
        && uint.TryParse(low, out var from) && uint.TryParse(high, out var to) ? (from, to) : null;

    IEnumerable<string> Modes =>
        (Ref?.TakeEffectMode ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>Whether the player has it now.</summary>
    public bool CheckValidForPlayerSelf(BuffEffectType type) => IsShow && (type != BuffEffectType.RankProtect || PlayerCupMeet);

    public bool PlayerCupMeet => Ranks == null || !Modes.Any() || Modes.Any(mode => mode switch
    {
        "1" => CheckCupMeet(SelfPlayerInfo.PlayerInfo.Cup),
        "6" => CheckCupMeet(SelfPlayerInfo.PlayerInfo.TCup),
        _ => false,
    });

    public bool CheckCupMeet(uint cup) => Ranks is not { } ranks || ranks.Low <= cup && cup <= ranks.High;

    public string GetPvpModeDesc(string sepFlag) =>
        string.Join(sepFlag, Modes.Select(static mode => Localization.GetText($"Mode_Type_{mode}")));
}
