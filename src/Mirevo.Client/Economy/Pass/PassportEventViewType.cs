namespace Mirevo.Client.Economy;

/// <summary>Windows whose views are counted for the battle pass.</summary>
public enum PassportEventViewType
{
    UIPopupPassportEnd = 17,
    HallMain = 19,
}
