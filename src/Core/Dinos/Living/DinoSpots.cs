namespace Kroxy.Dinos;

/// <summary>Chooses where a dinosaur goes, so that the player can see and reach everybody in a full cage.</summary>
static class DinoSpots
{
    const int Tries = 60, Nudges = 40, Legs = 3;

    /// <summary>Chance alone seldom hits a gap that is only as wide as the body: the best spot is moved about by this.</summary>
    const float Nudge = 0.6f;

    /// <summary>The air that each wants around its drawn body.</summary>
    const float Elbowroom = 0.08f;

    /// <summary>What counts against a spot, measured against a whole body that is hidden.</summary>
    const float BehindTheBoard = 1.5f, WrongRow = 0.3f, Clutter = 1, InTheWay = 0.7f;

    /// <summary>The same for each unit of way. If all crossed the whole cage, they would forever meet in its middle.</summary>
    const float FarAway = 0.04f;

    extension(KroxyParkCageDino dino)
    {
        /// <summary>The best of a few random spots in an area; of two that are equally free, the one nearer to a wish.</summary>
        public Vector2 RoomySpot(Rect area, Vector2? wish = null)
        {
            (Vector2 Spot, float Cost) best = (default, float.PositiveInfinity);
            for (int i = 0; i < Tries + Nudges; i++)
            {
                var spot = i < Tries ? Dice.In(area) : area.Clamp(best.Spot + Dice.OnCircle * Dice.Value * Nudge);
                float cost = FarAway * Vector2.Distance(spot, wish ?? spot);
                cost += dino.CrowdingAt(spot, enough: best.Cost - cost);
                for (int leg = 1; leg < Legs && cost < best.Cost; leg++)
                    cost += InTheWay * dino.CrowdingAt(
                        Vector2.Lerp(dino.LocalPosition, spot, leg / (float)Legs), enough: (best.Cost - cost) / InTheWay);
                if (cost < best.Cost) best = (spot, cost);
            }
            return best.Spot;
        }

        public Vector2 RoomySpotOnTheEdge()
        {
            var area = dino.WalkingArea;
            Rect[] edges =
            [
                new(area.Left, area.Top, area.Width, 0), new(area.Left, area.Bottom, area.Width, 0),
                new(area.Left, area.Bottom, 0, area.Height), new(area.Right, area.Bottom, 0, area.Height),
            ];
            return edges.Select(edge => dino.RoomySpot(edge)).MinBy(spot => dino.CrowdingAt(spot));
        }

        /// <summary>Counts no further than up to enough: a full park asks this a million times as it opens.</summary>
        float CrowdingAt(Vector2 spot, float enough = float.PositiveInfinity)
        {
            var (mates, own) = (dino.Cage.ActiveDinos, dino.BodyAt(spot));
            float crowding = WrongRow * dino.RowsAstray(spot) + BehindTheBoard * Covered(own, dino.Cage._BlindSpot);
            for (int i = 0; i < mates.Count && crowding < enough; i++)
            {
                if (mates[i] == dino || mates[i].FSM.State is not { Destination: var matesSpot }) continue;
                var other = mates[i].BodyAt(matesSpot);
                crowding += spot.Y < matesSpot.Y ? Clash(own, other) : Clash(other, own);
            }
            return crowding;
        }

        /// <summary>As in a group photograph the big ones belong at the back, though not strictly. From 0 to 1.</summary>
        float RowsAstray(Vector2 spot)
        {
            if (dino.Level == 0 || dino._Posture._Floats) return 0;
            float row = Maths.InverseLerp(dino.WalkingArea.Bottom, dino.WalkingArea.Top, spot.Y);
            return MathF.Max(0, MathF.Abs(row - Maths.InverseLerp(0, dino.DinoData.NumLevels, dino.Level)) - 0.35f);
        }

        Rect BodyAt(Vector2 spot) => new Rect(spot + dino.SpriteBounds.Min, dino.SpriteBounds.Size).Grown(Elbowroom);
    }

    /// <summary>A hatchling before a giant's legs does little harm; behind them it is lost.</summary>
    static float Clash(Rect front, Rect back)
    {
        if (!front.Overlaps(back)) return 0;
        float hidden = Covered(back, front);
        return hidden + hidden * hidden + Clutter * Covered(front, back);
    }

    /// <summary>The share of a body that something covers.</summary>
    static float Covered(Rect body, Rect cover) =>
        body.Overlaps(cover) ? Area(body.Intersection(cover)) / MathF.Max(0.01f, Area(body)) : 0;

    static float Area(Rect rect) => rect.Width * rect.Height;
}
