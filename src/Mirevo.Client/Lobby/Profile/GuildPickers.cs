namespace Mirevo.Client.Lobby;

static class GuildPickers
{
    extension(GuildUtility)
    {
        /// <summary>Lets the player choose the country of a guild.</summary>
        public static void ChooseCountry(string country, Action<CountryData> chosen) => UIGuildSelectCountry.OpenUI(country, chosen);

        /// <summary>Guilds are named like players.</summary>
        public static string ProposeName() => RandomRoleName.GetOneRandomName();
    }
}
