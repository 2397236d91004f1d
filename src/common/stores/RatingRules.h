#pragma once

#include "common/stores/EquiGradeConfig.h"
#include "platform/Text.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

// How a player is rated, for the screens and for the practice server. Each step rounds exactly as written here, on every
// machine: multiplications and additions are not fused.
#pragma STDC FP_CONTRACT OFF

struct RatingRules {
    struct Rating {
        double attack = 0, defence = 0;
    };

    static constexpr double lowest = 20;

    // Cuts the fraction; what is no number counts nothing.
    static double whole(double number) { return std::isfinite(number) ? std::trunc(number) : 0; }

    // What he did in the season, and what each figure is worth.
    struct Statistic {
        const char* name;
        Rating worth;
    };
    static constexpr std::array<Statistic, 11> statistics {
        {{"pts", {1.2, 0}}, {"fgm", {0.2, 0}}, {"ftm", {0.5, 0}}, {"threePm", {0.5, 0}}, {"ast", {0.8, 0}}, {"reb", {0.3, 0.7}},
            {"stl", {0, 1.3}}, {"blk", {0, 1}}, {"min", {0.5, 0.5}}, {"__to", {-0.5, -0.5}}, {"pf", {-0.15, -0.15}}}};
    using Figures = std::array<double, statistics.size()>; // in that order

    // By what talents and equipment raise each figure.
    class Factors {
    public:
        Factors() { of_.fill(1); }

        // percentOf(talent): what it names at the club's level.
        template <class PercentOf>
        void learn(PercentOf percentOf)
        {
            constexpr std::pair<int, const char*> talents[] {
                {101, "stl"}, {102, "blk"}, {103, "ast"}, {104, "reb"}, {107, "pts"}};
            for (const auto& [talent, statistic] : talents)
                raise(statistic, percentOf(talent) / 100.0);
        }
        // "pts=+10%", of an article that was strengthened so often.
        void wear(const std::string& effect, int grade)
        {
            const std::vector<std::string> parts = text::split(effect, "=+");
            const double percent = parts.size() > 1 ? text::toNumber(text::replaced(parts[1], "%", "")) : 0;
            if (!std::isfinite(percent))
                return;
            raise(parts[0], percent / 100);
            if (grade > 0 && grade <= int(std::size(equiGrades)))
                raise(parts[0], percent * (equiGrades[grade - 1].addVal / 100.0) / 100);
        }
        double operator[](std::size_t figure) const { return of_[figure]; }

    private:
        void raise(std::string_view statistic, double share)
        {
            const auto found = std::ranges::find(statistics, statistic, &Statistic::name);
            if (found != statistics.end())
                of_[std::size_t(found - statistics.begin())] += share;
        }

        Figures of_;
    };

    struct Ability {
        double equAttack = 0, equDefence = 0, otherAttack = 0, otherDefence = 0;
    };

    struct Person {
        Rating base; // as the catalogue has him
        std::optional<Figures> figures; // without them he keeps his base
        int honour = 0; // of the week or the month
        bool favourite = false; // of his club

        Rating rated(const Factors& factors) const
        {
            if (!figures)
                return base;
            Rating sum;
            for (std::size_t i = 0; i < statistics.size(); ++i) {
                sum.attack += statistics[i].worth.attack * (*figures)[i] * factors[i];
                sum.defence += statistics[i].worth.defence * (*figures)[i] * factors[i];
            }
            return {whole(sum.attack) - 45, whole(sum.defence) - 25};
        }
        Rating bonus() const
        {
            constexpr double honours[] {0, 0.03, 0.05, 0.03, 0.05, 0.03}, ofFavourite = 0.02;
            const double honoured = honour >= 1 && honour <= 5 ? honours[honour] : 0, liked = favourite ? ofFavourite : 0;
            return {whole(base.attack * honoured) + whole(base.attack * liked),
                whole(base.defence * honoured) + whole(base.defence * liked)};
        }
        Rating full(const Factors& withEquipment) const
        {
            const Rating rating = rated(withEquipment), more = bonus();
            return {std::max(rating.attack, lowest) + more.attack, std::max(rating.defence, lowest) + more.defence};
        }
        // By source.
        Ability aboveBase(const Factors& talents, const Factors& withEquipment) const
        {
            const auto above = [](double rating, double least) { return std::max(rating - least, 0.0); };
            const Rating talented = rated(talents), equipped = rated(withEquipment), more = bonus();
            const double attack = above(talented.attack, base.attack), defence = above(talented.defence, base.defence);
            return {above(equipped.attack, base.attack + attack), above(equipped.defence, base.defence + defence),
                more.attack + attack, more.defence + defence};
        }
    };
};
