namespace Mirevo.Client.App;

public class HallSettingState : BriefScreenState<HallSettingState, UISettings>;
