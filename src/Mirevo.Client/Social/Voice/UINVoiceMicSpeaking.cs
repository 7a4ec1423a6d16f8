namespace Mirevo.Client.Social;

/// <summary>Also shows whether a player's voice can be heard, and switches it with a click.</summary>
[Pending]
public class UINVoiceMicSpeaking : UINVoiceTipsSpeaking;
