namespace Mirevo.Client.Economy;

/// <summary>Awards for levels of the battle pass, and which of them were collected.</summary>
public class BattlePassportLvData(PassportLevelAwardData data)
{
    public PassportLevelAwardData BaseData => data;
}
