namespace Mirevo.Client.Lobby;

/// <summary>The signals of <see cref="CMatch"/>, for those who look for them where all other activities have theirs.</summary>
static class MatchNews
{
    extension(ActivityManager)
    {
        public static Signal<RESULT> OnMatchResult => CMatch.OnMatchResult;
    }

    extension(ActivityManager activities)
    {
        public Signal<float, int> MatchActionState => CMatch.MatchActionState;
        public Signal MatchAction => CMatch.MatchAction;
        public Signal ConfirmAction => CMatch.ConfirmAction;
        public Signal MatchSuccess => CMatch.MatchSuccess;
        public Signal<bool> OnMatchCallback => CMatch.OnMatchCallback;

        public void UpdateMatchAction(float start, int expected) => CMatch.MatchActionState.Invoke(start, expected);
        public void UpdateMatchAction() => CMatch.MatchAction.Invoke();
        public void UpdateConfirmAction() => CMatch.ConfirmAction.Invoke();
        public void UpdateMatchSuccess() => CMatch.MatchSuccess.Invoke();
        public void OnMatchRetNtf(bool success) => CMatch.OnMatchCallback.Invoke(success);
        public void UpdateMatchResult(RESULT result) => CMatch.OnMatchResult.Invoke(result);
    }
}
