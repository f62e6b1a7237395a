/*
 * Plays the opening as one routine that the caller must run to its end. Curtains open one by one
 * in random order, close together, and open again on shadows, which then run to new places. Each
 * run is a routine of the receiving place, started here with a speed worked out from its distance.
 */
namespace Kroxy.Minigames;

/// <summary>The opening of the shadow quiz: the dinosaurs are introduced, turn into shadows and change places.</summary>
public sealed class ShadowIntro : Component
{
    const float PixelsPerUnit = 100, SecondsToSettle = 0.25f;

    public CorrectDinoShadowManager _Quiz = null!;

    /// <summary>Seconds between two introductions, and for which all stand there together.</summary>
    public float _IntroDelayShowBtwDinos = 0.5f, _IntroDelayHideFullDino = 3;

    /// <summary>Seconds behind closed curtains, and as shadows before they run.</summary>
    public float _IntroDelayShowShadowDino = 0.25f, _IntroDelayMoveDino = 0.25f;

    public AudioClip _SfxIntroShowNextDino = null!, _SfxIntroHideAllDinos = null!, _SfxShuffle = null!;

    CorrectDinoShadowStageSlot[] Slots => _Quiz._Slots;

    public IEnumerator<Wait> Play()
    {
        for (List<CorrectDinoShadowStageSlot> covered = [.. Slots]; covered.Count > 0;)
        {
            covered.RemoveRandom().Introduce();
            KroxySfxManager.PlayOnceSfx(_SfxIntroShowNextDino);
            yield return Wait.Seconds(_IntroDelayShowBtwDinos);
        }
        yield return Wait.Seconds(_IntroDelayHideFullDino);

        foreach (var slot in Slots) slot.FrontVisible = true;
        KroxySfxManager.PlayOnceSfx(_SfxIntroHideAllDinos);
        yield return Wait.Seconds(_IntroDelayShowShadowDino);

        // The change happens behind the closed curtains, so this loop must come before the one
        // that opens them.
        foreach (var slot in Slots) slot.SetDinoShadowed(true);
        foreach (var slot in Slots) slot.FrontVisible = false;
        yield return Wait.Seconds(_IntroDelayMoveDino);

        // All runs have started by the first wait, so waiting for them in turn lasts only as long
        // as the slowest.
        foreach (var move in StartMovingDinos()) yield return Wait.For(move);
        yield return Wait.Seconds(SecondsToSettle);
    }

    Routine[] StartMovingDinos()
    {
        KroxySfxManager.PlayOnceSfx(_SfxShuffle);
        // Copied before any run starts, because Receive overwrites the SelectedDino of the place
        // it runs to.
        DinoSticker[] shadows = [.. Slots.Select(slot => slot.SelectedDino!)];
        return [.. shadows.Zip(ShadowCast.Destinations(Slots.Length), (shadow, place) => MoveDinoToSlot(shadow, Slots[place]))];
    }

    Routine MoveDinoToSlot(DinoSticker shadow, CorrectDinoShadowStageSlot slot)
    {
        float distance = Vector2.Distance(shadow.Transform.Position, slot._DinoRoot.Position);
        // The time limit wins on long ways: 600 pixels in at most 2 seconds need 300 a second,
        // which beats a minimum of 2 * 100.
        float speed = MathF.Max(_Quiz._MinShuffleSpeed * PixelsPerUnit, distance / _Quiz._MaxShuffleTime);
        return StartRoutine(slot.Receive(shadow, speed));
    }
}
