namespace Mirevo.Client.Battle;

static class StoredOptions
{
    extension(GameSettings settings)
    {
        /// <summary>Stores the defaults of missing options, so that the next report sends them to the server.</summary>
        public uint GetBattleSetting(BattleParamType settingItem)
        {
            var stored = settings.BattleSettings;
            if (stored.TryGetValue((uint)settingItem, out var known))
                return known;
            var isOnByDefault = settingItem is BattleParamType.AutoAssembleChess or BattleParamType.AutoSendChessToBattle;
            foreach (var item in BattleConfig.Instance.BattleSettingItemsCfg.Items)
                stored.TryAdd((uint)item.Item, isOnByDefault ? 1 : item.DefaultValue);
            stored.TryAdd((uint)settingItem, isOnByDefault ? 1u : 0);
            return stored[(uint)settingItem];
        }
    }
}
