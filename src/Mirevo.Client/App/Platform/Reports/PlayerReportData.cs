namespace Mirevo.Client.App;

/// <summary>What the service sorts reports by.</summary>
public enum EGeneralType
{
    None = 0,
    BehaviorType = 1,
    ContextType = 2,
}

/// <summary>Where it was said. The same player can be reported for each.</summary>
public enum EContextType
{
    None = 0,
    ChatType = 1,
    NicknameType = 2,
}

/// <summary>The reason that the player gives.</summary>
public enum EReportedType
{
    None = 0,
    NameIllegal = 1,
    VerbalAbuse = 2,
    WrongSpeech = 3,
}

/// <summary>A report about another player.</summary>
/// <param name="report_timestamp">When the message was sent; 0 for a name.</param>
/// <param name="reported_content">The message; empty for a name.</param>
public readonly record struct PlayerReportData(EGeneralType eGeneralType, EContextType eContextType,
    EReportedType eReportedType, long report_timestamp, string reported_content, string reason, CSDTPvpPlayerStat playerInfo);
