/*
 * Pairs battle options with their default values, as a list that starts empty.
 */
namespace Mirevo.Client.Config;

/// <summary>Default battle options.</summary>
public class BattleSettingItemsConfig
{
    public SettingItem[] Items = [];

    public class SettingItem
    {
        public BattleParamType Item;
        public uint DefaultValue;
    }
}
