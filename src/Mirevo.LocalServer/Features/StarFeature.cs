namespace Mirevo.LocalServer.Features;

/// <summary>Remembers for each piece the most stars that it has had in the player's matches.</summary>
sealed class StarFeature : Feature
{
    public override void Register(Router router) { }

    public override void FillLogin(Account account, CSRspLogin login) => login.Chess.Add(account.Save.Stars);

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        foreach (var model in match.Deeds.Combined.Concat(match.Player.ChessList))
        {
            var (piece, stars) = (model / 1000, model / 100 % 10);
            if (stars <= account.Save.Stars.GetValueOrDefault(piece))
                continue;
            account.Save.Stars[piece] = match.Status.UnlockedChess[piece] = stars;
        }
    }
}
