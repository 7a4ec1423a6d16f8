namespace Mirevo.Client.Battle;

/// <summary>What the options of a battle are until the player changes them.</summary>
public class BattleSettingItemsConfig
{
    public SettingItem[] Items = [];

    public class SettingItem
    {
        public BattleParamType Item;
        public uint DefaultValue;
    }
}
