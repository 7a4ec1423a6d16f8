namespace Mirevo.Client.Social;

sealed class MailSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIEmail)] = () =>
        {
            var time = Util.GetSvrUtcTime();
            Add(new() { Id = 4, Title = "Welcome to Mirevo",
                Content =
                    "Hello!\nThe lamps are lit and your table is set. Pick your heroes, mix their families and be the last one standing.\n\nHere is a little something for your first evening.", Ts = time, Awards = { new Award { Id = 1000, Count = 500 }, new Award { Id = 3286, Count = 1 } } });
            Add(new() { Id = 3, Title = "Season rewards", Content = "Silver II", Ts = time - 90000,
                Awards = { new Award { Id = 13005, Count = 1 } } });
            Add(new() { Id = 2, Title = "New heroes arrive", Content = "Dunecallers join the table.", Ts = time - 190000, IsRead = true });
            UIEmail.ShowUI(null);
        },
    };

    static void Add(CSDTMail mail) => EmailDataMgr.Instance.UpdateEmailData(mail);
}
