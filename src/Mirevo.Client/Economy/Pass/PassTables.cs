namespace Mirevo.Client.Economy;

public static class PassTables
{
    extension(CfgDataMgr tables)
    {
        /// <summary>Frees the table afterwards, because it is large and only needed once per season.</summary>
        public List<BattlePassportLvData> GetBattlePassportAwardData(uint season)
        {
            List<BattlePassportLvData> awards = [.. tables.BPAwardDatas.Datas.Where(row => row.Season == season)
                .Select(row => new BattlePassportLvData(row))];
            tables.BPAwardDatas.ReleaseData();
            return awards;
        }

        /// <summary>The passes of the current period.</summary>
        public List<PassportData> GetBattlePassportList() =>
            [.. tables.BPDatas.Datas.Where(row => row.Period == BattlePassportMgr.Instance.Period)];
    }
}
