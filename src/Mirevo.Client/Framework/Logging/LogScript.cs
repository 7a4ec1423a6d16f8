namespace Mirevo.Client.Framework;

/// <summary>Code whose diagnosis can be switched on alone. Each is called like its class.</summary>
public enum LogScript
{
    ComSkill = 0,
    SkillFunctionSeqChangeSkill = 1,
    ComChessmanUnit = 2,
    EntityPerformerCtrl = 3,
    BattlePlayer = 4,
    UIBattleHelper = 5,
    TcpNetwork = 6,
    IeChangeIdentityCount = 7,
    FcChangeSkill = 8,
    FnChangeSkill = 9,
}
