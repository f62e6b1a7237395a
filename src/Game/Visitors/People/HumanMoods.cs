/*
 * Pairs a visitor's mood with icons from its settings and a sound from its gender settings, and
 * hands both to PlayMood, so that callers name only the mood.
 */
namespace Kroxy.Visitors;

/// <summary>Which icons and which sounds make each of a visitor's moods.</summary>
public static class HumanMoods
{
    extension(KroxyHuman human)
    {
        public void PlayMoodHappy() => human.PlayMood(human._Settings._IconsHappy, human.GenderSettings._SfxHappy);
        public void PlayMoodHappy(Sprite about) => human.PlayMood(about, human.GenderSettings._SfxHappy);
        public void PlayMoodScared() => human.PlayMood(human._Settings._IconsScared, human.GenderSettings._SfxScared);
        public void PlayMoodSad() => human.PlayMood(human._Settings._IconsSad, human.GenderSettings._SfxSad);
        // Borrows the happy sound; only the icons set it apart from PlayMoodHappy.
        public void PlayMoodExited() => human.PlayMood(human._Settings._IconsExited, human.GenderSettings._SfxHappy);
        public void PlayMoodVisitedCage() => human.PlayMood(human._Settings._IconsVisitedCage, human.GenderSettings._SfxIdle);

        // The first tap passes false, which shows the icon with a null sound.
        public void PlayMoodPressed(bool sound) =>
            human.PlayMood(human._Settings._IconsPressed, sound ? human.GenderSettings._SfxPressed : null);
    }
}
