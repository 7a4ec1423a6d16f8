namespace Mirevo.LocalServer.Features;

/// <summary>
/// Country and province of a player. Moves are free a few times within a period, which begins with the first choice and, once it is over,
/// with the next move.
/// </summary>
sealed class HomeFeature(Tables tables, TimeProvider clock) : Feature
{
    const long SecondsOfDay = 24 * 60 * 60;

    long Now => Calendar.Now(clock);

    long EndOfPeriod => Now + tables.Common.RefreshProvinceTime * SecondsOfDay;

    public override void Register(Router router)
    {
        router.On<CSReqUserCountrySet, CSRspUserCountrySet>(SetCountry);
        router.On<CSReqSetProvince, CSRspSetProvince>(SetProvince);
    }

    /// <summary>The client asks for the province at every entry into the lobby once the period is over, also those who have one.</summary>
    public override void DayChanged(Account account, bool isNewWeek)
    {
        var player = account.Save.Base;
        if (player.Province != 0 && player.NextSetProvinceTime < Now)
            (player.ChangeProvinceTimes, player.NextSetProvinceTime) = (0, EndOfPeriod);
    }

    RESULT SetCountry(Account account, CSReqUserCountrySet request, CSRspUserCountrySet response)
    {
        if (tables.Countries.Datas.Count > 0 && tables.Countries.Datas.All(row => row.Country != request.Country))
            return RESULT.Fail;
        var player = account.Save.Base;
        if (player.Country != request.Country)
        {
            if (Move(player.Country == "", tables.Common.FreeChangeCountryNumber, (uint)player.ChangeCountryNumber,
                player.RefreshCountryTime) is not var (moves, end))
                return RESULT.Fail;
            (player.Country, player.ChangeCountryNumber, player.RefreshCountryTime) = (request.Country, (int)moves, end);
        }
        (response.Country, response.ChangeCountryNumber, response.RefreshCountryTime) =
            (player.Country, player.ChangeCountryNumber, player.RefreshCountryTime);
        return RESULT.Success;
    }

    RESULT SetProvince(Account account, CSReqSetProvince request, CSRspSetProvince response)
    {
        if (tables.Provinces.Datas.All(row => row.ProvinceId != request.Province))
            return RESULT.ProvinceNotExist;
        var player = account.Save.Base;
        if (player.Province != request.Province)
        {
            if (Move(player.Province == 0, tables.Common.FreeChangeProvinceTimes, player.ChangeProvinceTimes,
                player.NextSetProvinceTime) is not var (moves, end))
                return RESULT.NoFreeChangeProvinceTimes;
            (player.Province, player.ChangeProvinceTimes, player.NextSetProvinceTime) = (request.Province, moves, end);
        }
        (response.Province, response.Times, response.NextTime) = (player.Province, player.ChangeProvinceTimes, player.NextSetProvinceTime);
        return RESULT.Success;
    }

    /// <param name="moves">Within the period that ends at <paramref name="end"/>.</param>
    /// <returns>Both after this one; null when the player has to wait.</returns>
    (uint Moves, long End)? Move(bool isFirst, uint free, uint moves, long end)
    {
        if (isFirst)
            return (0, EndOfPeriod);
        if (end < Now)
            return (1, EndOfPeriod);
        return moves < free ? (moves + 1, end) : null;
    }
}
